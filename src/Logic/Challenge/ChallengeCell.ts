/*
 * Draws one challenge and counts down to its start or its end. setView fills the cell from the
 * table row and from ChallengeMain.record, and refresh repeats that after the record has changed.
 * A tap leads to the fight page, by local message, or to the detail popup. When the countdown
 * ends, the cell asks the server for new challenge data instead of working out the next state
 * itself.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { Countdown } from "@/Logic/Utils/Countdown";
import {
  getLocalData,
  getServerUtcTime,
  openPopup,
  setLocalData,
  setTexture,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ChallengeMain } from "./ChallengeMain";
import type { WinsAndLosses } from "./WinsAndLosses";

/** On the device, once the player has read about the running challenge. */
const READ = "challengedetailfirst";

/** Seconds in which a cell that has just come isn't what the finger was meant for. */
const GUARD = 1;

/** A challenge: the one that runs, or one to come. */
export class ChallengeCell extends Component {
  background!: Sprite;
  icon!: Sprite;
  title!: Label;
  subtitle!: Label;
  winlosenode!: WinsAndLosses;
  compeleteNode!: Node;
  freenode!: Node;
  leftTimenode!: Node;
  timeTitle!: Label;
  leftTime!: Label;

  private info: proto.ChallengeInfo | null = null;
  private disableTimeflage = true;

  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.leftTime, left),
    () => {
      this.leftTimenode.active = false;
      Net.request(Ptl.ChallengeGetInfoReq);
    },
  );

  override start(): void {
    this.scheduleOnce(() => {
      this.disableTimeflage = false;
    }, GUARD);
  }

  private get isCurrent(): boolean {
    // Before setView both sides can be undefined and so equal; onClick therefore checks info as
    // well.
    return this.info?.challengeId === ChallengeMain.record?.challengeId;
  }

  setView(info: proto.ChallengeInfo): void {
    const row = tab.Data.ChallengeTableByID.getValue(info.challengeId);
    if (!row) return;
    this.info = info;
    this.title.text = row.ChalTitle;
    this.subtitle.text = row.ChalDesc;
    setTexture(this.icon, row.ChalIcon);
    setTexture(this.background, row.ChalBg);
    // Read after info is stored, since the getter compares that field with the record.
    const { isCurrent } = this;
    this.freenode.active = isCurrent;
    this.winlosenode.node.active = isCurrent;
    this.winlosenode.refresh();
    this.compeleteNode.active =
      isCurrent && ChallengeMain.record?.winCount === row.ChalAward.length;
    // With a start at 1000, a clock of 999 counts down to the start; from 1000 on the end is the
    // goal.
    const isToCome = info.startUTC > getServerUtcTime();
    this.timeTitle.text = isToCome ? "距离开始还剩" : "距离结束还剩";
    this.leftTimenode.active = true;
    this.countdown.start(isToCome ? info.startUTC : info.endUTC);
  }

  refresh(): void {
    if (this.info) this.setView(this.info);
  }

  async onClick(): Promise<void> {
    const { info, isCurrent } = this;
    if (!info || this.disableTimeflage) return;
    // The key holds no challenge id, so the details open by themselves for the first running
    // challenge only. A challenge to come shows them at every tap.
    if (isCurrent && getLocalData(READ)) {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShowChallengeToFight, info);
      return;
    }
    if (isCurrent) setLocalData(READ, "true");
    const detail = await openPopup("prefab/ChanllengeDeatilLayer");
    detail?.setView(info);
  }

  async onClickHelp(): Promise<void> {
    const { info } = this;
    const rules = await openPopup("prefab/ChanllengeDocLayer");
    rules?.setview(info);
  }
}
