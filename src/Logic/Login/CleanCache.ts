import { Component } from "@/engine";
import { SdkManager } from "@/Logic/Utils/SdkManager";

/** Offers players of mini-games to start afresh when they can't get in. */
export class CleanCache extends Component {
  cleanCache(): void {
    SdkManager.Instance.CleanCache();
  }
}
