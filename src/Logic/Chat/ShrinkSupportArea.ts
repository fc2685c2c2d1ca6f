import { Component } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Lies beside the clip that folds up the chat's support area; the clip calls it at its end. */
export class ShrinkSupportArea extends Component {
  dealShrinkEvent(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShrinkSupportAreaEnd);
  }
}
