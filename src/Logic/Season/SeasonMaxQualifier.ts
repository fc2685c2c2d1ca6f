/*
 * Draws the last step of the season road, whose reward may be an emote, and answers a tap on it.
 * UpdateContent has to come first, as it keeps the score and the emote that onClickEmotion uses.
 * The state isn't kept but asked for again at each tap, since it can change in between.
 */
import type { Node, Skeleton } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import {
  getMaxSeasonScoreReward,
  getStepState,
  ItemState,
  SeasonRankCommonFunc,
} from "@/Logic/Common/SeasonRankCommonFunc";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PlaySound } from "@/Logic/Utils/Sound";
import { tab } from "@/Table/table_gen";
import { claimStep } from "./claims";
import { SeasonQulifierRewardInfo } from "./SeasonQulifierRewardInfo";

const { CAN_RECEIVE, ALREADY_RECEIVE, LOCK } = ItemState;

/** The top of the season road, with an emote that only this season gives. */
export class SeasonMaxQualifier extends SeasonQulifierRewardInfo {
  node_emotion!: Node;
  spine_emotion!: Skeleton;
  spr_can_receive!: Node;
  spr_already_received!: Node;

  private _reward_score = 0;
  private emote: tab.EmojiTable | undefined;

  override UpdateContent(grade: number): void {
    super.UpdateContent(grade);
    // The score at which the grade begins is also the one its reward hangs on: the marks, the
    // claim and the hint all go by it.
    this._reward_score = SeasonRankCommonFunc.getInstance().getRankStartScoreToLevel(grade);
    // Whoever stands on the last step has the whole road behind them.
    if (Role.Instance.RoleCup >= this._reward_score) this.progress_buffer.progress = 1;
    const state = getStepState(this._reward_score);
    this.spr_can_receive.active = state === CAN_RECEIVE;
    this.spr_already_received.active = state === ALREADY_RECEIVE;

    const reward = getMaxSeasonScoreReward();
    const isEmote = reward?.RewardType === tab.RewardType.RewardType_Emotion;
    // Any other kind of reward leaves this undefined, which hides the node below and keeps the tap
    // from playing a sound.
    this.emote = isEmote ? tab.Data.EmojiTableByID.getValue(reward.RewardID) : undefined;
    this.node_emotion.active = this.emote !== undefined;
    const figure = tab.Data.SpineTableByID.getValue(this.emote?.SpineID ?? 0);
    if (!figure) return;
    this.spine_emotion.setData(figure.Url);
    this.spine_emotion.play("idle", true);
  }

  /** Takes it, or gives a taste of it. */
  onClickEmotion(): void {
    const state = getStepState(this._reward_score);
    if (state === CAN_RECEIVE) {
      // The marks aren't touched here; they change with the next UpdateContent.
      claimStep(this._reward_score);
      return;
    }
    this.spine_emotion.play("idle2");
    this.spine_emotion.queue("idle", true);
    if (this.emote) PlaySound(this.emote.SoundKey);
    // Only a locked step gets the hint, which puts the needed score between two texts of the
    // config.
    if (state !== LOCK) return;
    const { ScoreReachTip, CanReciveTip } = tab.Data.GetKeyValue_ConfigTable();
    ShowTipsOfCustomString(`${ScoreReachTip}${this._reward_score}${CanReciveTip}`);
  }
}
