import { type EditBox, nativeApp } from "@/engine";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { callAndroid } from "@/Update/callAndroid";

/**
 * Asks who the player is, where a channel has to know before there is a role. The app around the
 * client checks it; neither the game server nor a log gets to see it.
 */
export class RealNameAuthentication extends PopLayer {
  edit_name!: EditBox;
  edit_id!: EditBox;

  onClickConfirm(): void {
    const [name, id] = [this.edit_name.text, this.edit_id.text];
    if (name === "") ShowTips("InputNameTip");
    else if (id === "") ShowTips("InputIDTip");
    else {
      this.notifyInitSDK(name, id);
      this.edit_name.text = "";
      this.edit_id.text = "";
      this.hide();
    }
  }

  notifyInitSDK(name: string, id: string): void {
    if (!nativeApp()) return;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRealNameRegister, id);
    callAndroid("JudgeUserIdentification", name, id);
  }
}
