import { MainMessage } from "@/Logic/Common/account/MainMessage";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Tells the player that they lead their alliance now. */
export class AlliancePositionChange extends PopLayer {
  override start(): void {
    MainMessage.Instance.setPopAllianceLeaderReplace(false);
  }
}
