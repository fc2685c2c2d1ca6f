/*
 * Opens and closes the panels that describe cards. Two of them open on local messages, which
 * listenToCards must have subscribed to first; the third opens by a direct call for a tower on the
 * board. Opening the tower's panel closes the one for the player's own cards, and touches
 * elsewhere close either.
 */
import type { Vec2 } from "@/engine";
import { loadFightCardInfoState } from "@/Logic/Common/CommonInterface/displaySettings";
import { GuideController } from "@/Logic/Guide/GuideController";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { EnemyCardTips } from "../EnemyCardTips";
import type { FightScene } from "../FightScene";
import type { Tower } from "../Tower";

const {
  LocalMsg_NotifyExpandEnemyCardInfo,
  LocalMsg_NotifyClosedEnemyCardInfo,
  LocalMsg_NotifyFightSelfCardInfo,
} = LOCAL_MESSAGE;

/** A stump can't do anything. */
const STUMP = 15001;

/** What cards do, told on a touch. */
export const cardPanels = {
  listenToCards(this: FightScene): void {
    Net.listenLoaclMessage(
      LocalMsg_NotifyExpandEnemyCardInfo,
      (card) => {
        const tips = this.node_card_info;
        if (!tips) return;
        tips.active = true;
        tips.get(EnemyCardTips)?.initData(card.cardID);
        // This message goes out on opening with the card, and on closing with -1 in both fields,
        // so listeners can tell the two by the values.
        Net.pushLoaclMessage(LocalMsg_NotifyClosedEnemyCardInfo, card);
      },
      this,
    );
    Net.listenLoaclMessage(
      LocalMsg_NotifyFightSelfCardInfo,
      ({ cardID, cardLv }) => {
        this.stopReading();
        this.node_self_card_info?.setData(cardID, cardLv);
      },
      this,
    );
  },

  closedEnemyCardInfoPage(this: FightScene): void {
    if (this.node_card_info) this.node_card_info.active = false;
    Net.pushLoaclMessage(LocalMsg_NotifyClosedEnemyCardInfo, { cardID: -1, idx: -1 });
  },

  showCommonCardInfo(this: FightScene, tower: Tower): void {
    const panel = this.common_card_info;
    if (!panel || tower.CardId === STUMP || GuideController.Instance?.isRuning()) return;
    // All checks come before the close below, so a call that is turned down leaves the other panel
    // as it was.
    if (!loadFightCardInfoState()) return;
    this.node_self_card_info?.close();
    panel.setData(tower.CardId, tower.cardLv, tower.Level, tower.strengthLv);
    const ground = this.groundSumsAt(tower.PlayerTag, tower.getTowerGroundIndex());
    // The tower's own buffs and those of its ground count together: 30 and 20 show as 50.
    panel.showAttackChange(tower.buffs.sums.attack + ground.attack);
  },

  /** The marks that open it close it themselves. */
  closeSelfCardInfo(this: FightScene, touch: Vec2): void {
    const portraits = [...this.bottomPortraits, this.bottomMaster];
    if (portraits.some(({ btn_watch }) => btn_watch?.contains(touch))) return;
    this.node_self_card_info?.close();
  },

  /** The touch that opened it leaves it open, and so does one that ends on it. */
  closeCommonCardInfo(this: FightScene, touch: Vec2): void {
    const panel = this.common_card_info;
    const isOnPanel = panel?.node.contains(touch);
    if (panel?.node.active && !this._bShowCardInfo && !isOnPanel) panel.close();
    // The flag spares the panel for one touch only. It is cleared whatever happened above, so the
    // next touch outside closes the panel.
    this._bShowCardInfo = false;
  },
};
