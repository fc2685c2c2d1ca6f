/*
 * Opens and folds the column of rarely needed buttons and leads from each of them to its pop-up.
 * Touches on the page drive the folding: the button toggles the column, a touch elsewhere outside
 * it folds it, and one inside leaves it open so that the entry can be tapped.
 */
import { Component, changedByTap, type Node, rectContains, type Touch } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Folds rarely needed buttons away behind one. */
export class MorePanel extends Component {
  morebutton!: Node;
  gametipsnode!: Node;

  override onLoad(): void {
    this.fold();
  }

  fold(): void {
    this.gametipsnode.active = false;
  }

  /** Any touch on the page, before it does anything else. */
  onTouchBegan({ point }: Touch): void {
    const { morebutton, gametipsnode: panel } = this;
    // Asked first, since the button may lie outside the column: folding for an outside touch and
    // toggling afterwards would open it again.
    if (rectContains(morebutton.worldBox(), point)) {
      panel.active = !panel.active;
      // The second tap of a double tap doesn't undo the first.
      changedByTap();
    } else if (!rectContains(panel.worldBox(), point)) panel.active = false;
  }

  /** For developers. */
  onGmChangeCup(delta: number): void {
    Net.request(Ptl.GmAddCupReq, { delta });
  }

  onSettingbtn(): void {
    openPopup("prefab/SettingNode");
  }

  onDocbtn(): void {
    // A touch inside the column doesn't fold it, so it is done here.
    this.fold();
    openPopup("prefab/NoticePopLayer");
  }

  onInstructionsbtn(): void {
    openPopup("prefab/noticesnode");
  }

  onFightlogbtn(): void {
    openPopup("prefab/BattleLog");
  }

  onEnemyInfobtn(): void {
    openPopup("prefab/EnemyInfo");
  }

  onClickExchangeCode(): void {
    openPopup("prefab/ExchangeCode");
  }

  onPrivateProtocolbtn(): void {
    openPopup("prefab/PrivateProtocol");
  }

  onUserInfoProtocolbtn(): void {
    openPopup("prefab/PrivateProtocolUsers");
  }

  onZhuxiaoButton(): void {
    openPopup("prefab/pop_Zhuxiao");
  }
}
