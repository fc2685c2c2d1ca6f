/*
 * Holds the step between the account's login and the game. A local message from LoginScene shows
 * the panel with a proposal, a message from the picker replaces it, and both end in `setInfo`,
 * which writes the choice to LoginData. Entering sends a message in turn and hides the panel, as
 * does a logout.
 */
import { Component, type Label, type Node, storage } from "@/engine";
import { Native2JsInterface, TarnUserExtraData } from "@/Logic/Common/account/Native2JsInterface";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { type Gateway, LoginData } from "./LoginData";

/** Proposes a game server, lets the player choose another, and enters. */
export class MultipleNode extends Component {
  panel!: Node;
  lbServerName!: Label;

  override onLoad(): void {
    this.panel.active = false;
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShowMultipleNode, this.onShowView, this);
    // The message carries the tapped gateway, which becomes the argument of `setInfo`.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_MultipleNode_Select, this.setInfo, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_TarnSDK_Logout_Success, this.hide, this);
  }

  private hide(): void {
    this.panel.active = false;
  }

  /** Where the player was last, else a new server, else the first. */
  onShowView(): void {
    this.panel.active = true;
    const { gatewayAddrs } = LoginData.Instance;
    const tagged = (tag: tab.ServerFlag) => gatewayAddrs.find((gateway) => gateway.tag === tag);
    const { ServerFlag_Last, ServerFlag_New } = tab.ServerFlag;
    const proposal = tagged(ServerFlag_Last) ?? tagged(ServerFlag_New) ?? gatewayAddrs[0];
    // With no gateways the earlier choice stays in LoginData; LoginScene sends the message only
    // when there is at least one.
    if (proposal) this.setInfo(proposal);
  }

  setInfo({ SvcGroup, url, name }: Gateway): void {
    // Kept as a string, because the picker compares it with `String(SvcGroup)` to mark the chosen
    // row.
    const group = String(SvcGroup);
    Object.assign(LoginData.Instance, {
      loginGroup: group,
      curSelectGroup: group,
      gatewayUrl: url,
      getwayName: name,
    });
    this.lbServerName.text = name;
    const bridge = Native2JsInterface.getInstance();
    bridge.setServerID(group);
    bridge.setServerName(name);
  }

  onClickSelect(): void {
    openPopup("prefab/LoginSelectServerViewNode");
  }

  onClickGame(): void {
    // Reads what the checkbox stored, not the checkbox itself, so a consent given on an earlier
    // run counts as well. Without it the panel stays up and nothing is sent.
    if (storage.get("loginAgree") !== "true") {
      ShowTipsOfCustomString("您需要详细阅读并同意游戏用户协议、隐私保护政策，才可进入游戏");
      return;
    }
    storage.set("qv_serverurl_last", LoginData.Instance.gatewayUrl);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ToEnterGame);
    this.hide();
    Native2JsInterface.getInstance().submitExtendData(TarnUserExtraData.TYPE_SELECT_SERVER);
  }
}
