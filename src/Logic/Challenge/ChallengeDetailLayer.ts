/*
 * Shows a challenge's rewards and either the way in or the time until it opens. setView fills the
 * popup and picks the entrance; for a challenge to come it also starts the countdown, which swaps
 * the time for the way in when it ends. Taps on the rewards change only the enlarged one. Going in
 * is left to ChallengeMain, which gets a local message.
 */
import type { Label, Node, Sprite } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { Countdown } from "@/Logic/Utils/Countdown";
import {
  getServerUtcTime,
  openPopup,
  ShowTips,
  setTexture,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ChallengeMain } from "./ChallengeMain";
import { rewardsOf } from "./challenge.rules";

/** What can be won in a challenge, and when; leads into it while it runs. */
export class ChallengeDetailLayer extends PopLayer {
  title!: Label;
  icon!: Sprite;
  description!: Label;
  preAwardSprVec!: readonly SimpleItem[];
  /** The reward that was tapped last. */
  awardIcon!: SimpleItem;
  wintimes!: Label;
  openNode!: Node;
  freenode!: Node;
  costnode!: Node;
  cost!: Label;
  timenode!: Node;
  lefttime!: Label;

  private info: proto.ChallengeInfo | null = null;

  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.lefttime, left),
    () => this.showEntrance(true),
  );

  override onLoad(): void {
    for (const [i, slot] of this.preAwardSprVec.entries())
      slot.setClickCallback(() => this.onAwardTouch(i));
  }

  private get row(): tab.ChallengeTable | undefined {
    return tab.Data.ChallengeTableByID.getValue(this.info?.challengeId ?? 0);
  }

  setView(info: proto.ChallengeInfo): void {
    this.info = info;
    const { row } = this;
    if (!row) return;
    this.title.text = row.ChalTitle;
    this.description.text = row.ChalGetInDesc;
    setTexture(this.icon, row.ChalIcon);
    const { record } = ChallengeMain;
    // The record counts claims for its own challenge only, so any other one starts at 0. With 2
    // claimed, slots 0 and 1 get the mark.
    const claimed = record?.challengeId === info.challengeId ? record.awardCount : 0;
    const rewards = rewardsOf(row);
    for (const [i, slot] of this.preAwardSprVec.entries()) {
      // There may be fewer rewards than slots; the slots left over are hidden.
      slot.node.active = i < rewards.length;
      slot.setView(rewards[i]);
      slot.setAleadyGetVisible(i < claimed);
    }
    // Selects the last reward that has a slot: 7 rewards in 5 slots give index 4.
    this.onAwardTouch(Math.min(rewards.length, this.preAwardSprVec.length) - 1);
    const isToCome = info.startUTC > getServerUtcTime();
    this.showEntrance(!isToCome);
    if (isToCome) this.countdown.start(info.startUTC);
  }

  private showEntrance(isOpen: boolean): void {
    const { ChallengeActivityLoseMax, ChallengeActivityCostToFight } =
      tab.Data.GetKeyValue_ConfigTable();
    const { record } = ChallengeMain;
    const isCurrent = record?.challengeId === this.info?.challengeId;
    // Defeats count only in the challenge that the record is about. With a maximum of 3, the third
    // defeat brings up the price instead of the free entry.
    const isOut = isCurrent && (record?.failCount ?? 0) >= ChallengeActivityLoseMax;
    this.openNode.active = isOpen;
    this.timenode.active = !isOpen;
    this.costnode.active = isOut;
    this.freenode.active = !isOut;
    this.cost.text = ChallengeActivityCostToFight;
  }

  onAwardTouch(index: number): void {
    // Goes through the whole row, so the mark of the earlier choice disappears too.
    for (const [i, slot] of this.preAwardSprVec.entries()) slot.setCanSelect(i === index);
    this.awardIcon.setView(rewardsOf(this.row)[index]);
    this.wintimes.text = `第${index + 1}胜奖励`;
  }

  onClickGetIn(): void {
    const { info } = this;
    if (!info) return;
    // The end is checked at the tap because the popup has no countdown for it and may have been
    // open for long. At exactly endUTC the challenge is over.
    if (info.endUTC <= getServerUtcTime()) ShowTips("ChallengeActiveEnds");
    else Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShowChallengeToFight, info);
    this.hide();
  }

  async onHelp(): Promise<void> {
    const rules = await openPopup("prefab/ChanllengeDocLayer");
    rules?.setview(this.info);
  }
}
