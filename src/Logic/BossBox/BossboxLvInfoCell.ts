/*
 * Shows one row of the season pass in a reusable list cell. UpdateContent takes the row, works out
 * from the player's record which state the reward on each side is in, and shows the countdown or
 * the price that stands before the level, if either applies. Clicks are bound to the reward and
 * state of that moment, so a change needs another UpdateContent to take effect. A chosen hero is
 * kept in the row and not in the cell, and so survives scrolling.
 */
import type { ClipPlayer, Label, Node, Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { boxtips } from "@/Logic/Common/items/boxtips";
import type { CommonItem } from "@/Logic/Common/items/CommonItem";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import {
  getServerUtcTime,
  nextMidnight,
  openPopup,
  ShowTips,
  setTexture,
  setTimeTXT,
  showItemTips,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { freeReward, isHeroChoice, isOpenToday, passReward } from "./pass.rules";

const { NONE, CAN_RECEIVE, ALREADY_RECEIVE, LOCK } = ItemState;
const { BossBoxNormal, BossBoxPassCheck } = proto.BossBoxType;
const { RewardType_BoxGroupType, RewardType_BoxType, RewardType_ItemType } = tab.RewardType;

export interface PassRow {
  readonly level: tab.BossBoxTable;
  /** The one that the player has chosen and not yet claimed; 0 for none. */
  hero: number;
}

/** A level of the season pass: what the pass brings, what is free, and how to get there. */
export class BossboxLvInfoCell extends InfiniteCell<PassRow> {
  /** The reward that only the pass brings. */
  leftItem!: CommonItem;
  rightItem!: CommonItem;
  curLevel!: Label;
  curLevelbg!: Sprite;
  conditionNode!: Node;
  /** Slides the condition away. */
  conditionClip!: ClipPlayer;
  unlockNode!: Node;
  unlockTimeleft!: Label;
  opennowNode!: Node;
  opennowCost!: Label;

  private row: PassRow | null = null;
  /** The midnight that opens the level. */
  private opensAt = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_BossboxOpenNow,
      (id) => {
        // Several cells can listen at once; only the one that shows the level with this ID plays.
        if (this.row?.level.ID === id) this.playNormal();
      },
      this,
    );
  }

  UpdateContent(row: PassRow): void {
    this.row = row;
    this.node.active = true;
    // A countdown for the row shown before would otherwise go on and hide the cell at its own end.
    this.unscheduleAll();
    this.setView(row);
  }

  private setView({ level, hero }: PassRow): void {
    const { bossBoxData: record, evilData: hasPass } = Role.Instance;
    if (!record) return;
    const { BossBoxLv } = level;
    this.curLevel.text = BossBoxLv;
    setTexture(this.curLevelbg, level.indexIcon);

    // Having the level is not enough; the daily lock must have let it go too.
    const isReached = BossBoxLv <= record.lv && isOpenToday(BossBoxLv, record.nextDayUnLockLv);
    const stateOf = (claimed: number[]) => {
      if (!isReached) return LOCK;
      return claimed.includes(BossBoxLv) ? ALREADY_RECEIVE : CAN_RECEIVE;
    };
    const passState = hasPass ? stateOf(record.getPassCheckRewardLv) : LOCK;
    // Once claimed, the hero in the record wins over a choice still held by the row; a recorded 0
    // falls back to the row.
    const claimedHero = passState === ALREADY_RECEIVE ? record.OpenPassObCardId : 0;
    const shownHero = isHeroChoice(level) ? claimedHero || hero : 0;
    const ofPass = passReward(level);
    // Only id and type are replaced; the count remains that of the level's pass reward.
    if (shownHero > 0)
      Object.assign(ofPass, { rewardId: shownHero, rewardType: RewardType_ItemType });
    this.fill(this.leftItem, ofPass, passState, true);
    this.leftItem.setBossBoxNode(true);
    this.leftItem.setBossBoxGoldFrame(true);
    this.leftItem.setBossBoxPassLight(true);
    this.leftItem.setQualityFrameVisible(false);
    this.leftItem.setBuleBackground(false);
    this.rightItem.setQualityFrame(tab.ItemQuality.ItemQuality_Blue);
    this.fill(this.rightItem, freeReward(level), stateOf(record.getNormalRewardLv), false);
    this.showCondition(BossBoxLv, record);
  }

  private fill(
    item: CommonItem,
    reward: proto.RewardSimpleInfo,
    state: ItemState,
    isPassSide: boolean,
  ): void {
    const { rewardId, rewardType, rewardCount } = reward;
    item.initWithStaticId(rewardId, rewardType, rewardCount, state, false, true, false);
    const side = isPassSide ? BossBoxPassCheck : BossBoxNormal;
    item.setClickCallback(() => this.onClick(reward, state, side, isPassSide));
  }

  // --- What is missing for the level ---

  private showCondition(level: number, { lv, nextDayUnLockLv: lock }: proto.Msg_BossBoxInfoRsp) {
    const isNext = level === lv + 1;
    this.conditionNode.active = false;
    // With lv 5 and lock 6, level 6 shows the countdown. With lv 5 and lock 4, level 4 shows it
    // too, though its number is reached. With lv 5 and lock 7, level 6 shows the price if
    // isOpenToday accepts it, and level 7 shows nothing, being more than one step away.
    if (level === lock && level <= lv + 1) this.setUnlockTime();
    else if (isNext && isOpenToday(level, lock)) this.setUnlockCost();
    // Run backwards, the clip brings back a condition that playNormal slid away, perhaps for an
    // earlier row.
    if (this.conditionNode.active) this.playReverse();
  }

  setUnlockTime(): void {
    this.opensAt = nextMidnight();
    this.conditionNode.active = true;
    this.unlockNode.active = true;
    this.opennowNode.active = false;
    // Called once directly, since the schedule first fires a second later and the label would show
    // an old time until then.
    this.countDown();
    this.schedule(this.countDown, 1);
  }

  private countDown(): void {
    const left = this.opensAt - getServerUtcTime();
    setTimeTXT(this.unlockTimeleft, Math.max(0, left));
    // At 0 the label stays at zero for one more tick; at -1 the code goes on, so the request
    // leaves after midnight and not right on its edge.
    if (left > -1) return;
    // The answer shows it anew.
    this.node.active = false;
    Net.request(Ptl.BossBoxInfoReq);
    // Stops the ticks, or each further one would send the request again.
    this.unscheduleAll();
  }

  setUnlockCost(): void {
    this.conditionNode.active = true;
    this.unlockNode.active = false;
    this.opennowNode.active = true;
    this.opennowCost.text = tab.Data.GetKeyValue_ConfigTable().BossBoxUnlockLvCost;
  }

  playNormal(): void {
    this.conditionClip.play("BossboxLvInfoCell");
  }

  playReverse(): void {
    this.conditionClip.play("BossboxLvInfoCell", { backwards: true });
  }

  /**
   * Only the price can be clicked; during the countdown nothing opens.
   */
  onClickCondition(): void {
    if (this.opennowNode.active) openPopup("prefab/BossboxOpenNow");
  }

  // --- Rewards ---

  onClick(
    reward: proto.RewardSimpleInfo,
    state: ItemState,
    side: proto.BossBoxType,
    isPassSide: boolean,
  ): void {
    const { row } = this;
    if (!row || state === NONE || state === ALREADY_RECEIVE) return;
    // This comes before the check for CAN_RECEIVE, so a hero can be picked while the level is
    // still locked.
    if (isPassSide && isHeroChoice(row.level)) {
      if (row.hero === 0) this.chooseHero(row);
      else this.confirmHero(row, state);
    } else if (state === CAN_RECEIVE) Net.requestOnce(Ptl.BossBoxGetLvRewardReq);
    else this.tellWhyLocked(row.level.BossBoxLv, reward, side);
  }

  /**
   * The row is passed in and not read from the cell later, because the list may scroll while the
   * popup loads or the player picks.
   */
  private async chooseHero(row: PassRow): Promise<void> {
    const { PassCheckOptionalBoxPoolId } = tab.Data.GetKeyValue_ConfigTable();
    const picker = await openPopup("prefab/SelfSelectCardLayer", { showAction: false });
    if (!picker) return;
    picker.initBossBoxData(cardpool.getCardPoolByID(PassCheckOptionalBoxPoolId), 1);
    picker.callBack = (cardId) => this.setLeftItemByCardId(cardId, row);
  }

  setLeftItemByCardId(cardId: number, row = this.row): void {
    if (!row) return;
    row.hero = cardId;
    // Meanwhile the cell may show another level.
    if (row === this.row) this.UpdateContent(row);
  }

  private async confirmHero(row: PassRow, state: ItemState): Promise<void> {
    const question = await openPopup("prefab/ConfirmPassBossBoxTips", { showAction: false });
    if (!question) return;
    question.setViewData(row.hero, state);
    // The pass goes with its season.
    Net.listen(Ptl.OpenRankRewardRsp, ({ fightId }) => fightId !== 0 && question.hide(), question);
    // Reads the hero at the moment of confirming, so one chosen anew through resetSelect is the
    // one sent.
    question.onConfirm = () => Net.requestOnce(Ptl.OpenPassOptionalBoxReq, { cardId: row.hero });
    question.resetSelect = () => this.chooseHero(row);
  }

  private tellWhyLocked(
    level: number,
    reward: proto.RewardSimpleInfo,
    side: proto.BossBoxType,
  ): void {
    const { rewardId, rewardType } = reward;
    const { node } = side === BossBoxPassCheck ? this.leftItem : this.rightItem;
    // A box group goes in by its own id; a single box passes 0 there and its id as the third
    // argument. The checks below still run, so a toast can follow the tips.
    if (rewardType === RewardType_BoxGroupType) boxtips.showTips(rewardId, node);
    else if (rewardType === RewardType_BoxType) boxtips.showTips(0, node, rewardId);
    const isCard = rewardType === RewardType_ItemType && tab.Data.CardTableByID.getValue(rewardId);
    const { bossBoxData: record, evilData: hasPass } = Role.Instance;
    // A card shows its details in place of a reason.
    if (isCard) showItemTips(reward, node);
    else if (!record || record.lv < level) ShowTips("bossboxlevelnotenough");
    else {
      // The level is reached but the daily lock holds it: a lock of 4 stops levels 4 and up, while
      // 0 or less stops none.
      if (record.nextDayUnLockLv > 0 && record.nextDayUnLockLv <= level)
        ShowTips("bossboxlevelnotenough");
      // Only the missing pass is left to explain, so the free side and owners of the pass are
      // done.
      if (side !== BossBoxPassCheck || hasPass) return;
      if (checkRechargeInterfaceIsOpen()) ShowTips("unlockafterbuyevil");
      else ShowTips("FunctionClosedTip");
    }
  }
}
