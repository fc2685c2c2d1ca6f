import { Component, type Node, rectContains, type Touch } from "@/engine";
import { showPopLayer } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Folds rarely needed buttons away behind one. */
export class MorePanel extends Component {
  morebutton!: Node;
  gametipsnode!: Node;

  override onLoad(): void {
    this.gametipsnode.active = false;
  }

  /** Any touch on the page, before it does anything else. */
  onTouchBegan({ point }: Touch): void {
    const { morebutton, gametipsnode: panel } = this;
    if (rectContains(morebutton.worldBox(), point)) panel.active = !panel.active;
    else if (!rectContains(panel.worldBox(), point)) panel.active = false;
  }

  /** For developers. */
  onGmChangeCup(delta: number): void {
    Net.Send(Ptl.GmAddCupReq, new proto.Msg_GmAddCupReq({ delta }));
  }

  onSettingbtn(): void {
    showPopLayer("prefab/SettingNode");
  }

  onClickExchangeCode(): void {
    showPopLayer("prefab/ExchangeCode");
  }

  onPrivateProtocolbtn(): void {
    showPopLayer("prefab/PrivateProtocol");
  }

  onUserInfoProtocolbtn(): void {
    showPopLayer("prefab/PrivateProtocolUsers");
  }

  onZhuxiaoButton(): void {
    showPopLayer("prefab/pop_Zhuxiao");
  }
}
