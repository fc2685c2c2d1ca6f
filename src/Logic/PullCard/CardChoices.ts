import { Component, isValid } from "@/engine";
import { CreateSpine, openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { awardOf, type ICardInfo, isMissing, qualityOf } from "./awards";

const { ItemQuality_Golden } = tab.ItemQuality;

/** Opens a box in which the player chooses one of two cards, time after time. */
export class CardChoices extends Component {
  /** How many of them have been emptied since the client's start. */
  private static boxSelectIndex = 0;

  /** Ends the opening of the box early. */
  skip: () => void = () => {};
  whenRefused: (() => void) | null = null;

  private awards: readonly ICardInfo[] = [];
  /** The server answers in the order in which it was asked. */
  private unanswered: readonly ICardInfo[] = [];

  /** All that the box has brought, but for what the server has refused. */
  get received(): readonly ICardInfo[] {
    return this.awards;
  }

  override onLoad(): void {
    Net.listen(Ptl.BoxAwardSelectRsp, this.hearAnswer, this);
  }

  /** Runs until the box is open. */
  async playOpening(rewards: readonly proto.RewardSimpleInfo[]): Promise<void> {
    const skipped = new Promise<void>((skip) => {
      this.skip = skip;
    });
    const { PullCardBgEffectSpineId } = tab.Data.GetKeyValue_ConfigTable();
    const loading = CreateSpine(PullCardBgEffectSpineId).catch((error) => console.error(error));
    const box = await Promise.race([loading, skipped]);
    if (!box || !isValid(this)) return;
    this.node.addChild(box.node);
    const ended = new Promise<void>((end) => {
      box.whenEnded = () => end();
    });
    const hasGolden = rewards.some((reward) => qualityOf(reward) === ItemQuality_Golden);
    box.play(hasGolden ? "idle2" : "idle1");
    await Promise.race([ended, skipped]);
    box.node.destroy();
  }

  /** The first rewards are the player's anyway; of the others, each pair leaves one. */
  async choose(rewards: readonly proto.RewardSimpleInfo[], sure: number): Promise<void> {
    this.awards = rewards.slice(0, sure).map((reward) => awardOf(reward));
    const boxIndex = CardChoices.boxSelectIndex++;
    for (let awardIndex = 0; ; awardIndex++) {
      const start = sure + 2 * awardIndex;
      const sides = rewards
        .slice(start, start + 2)
        .map((reward) => awardOf(reward, isMissing(reward.rewardId)));
      const [left, right] = sides;
      if (!left || !right) {
        this.awards = [...this.awards, ...sides];
        return;
      }
      const selectIndex = await this.askPlayer(left, right);
      const chosen = sides[selectIndex];
      if (!chosen) return;
      const request = { boxIndex, awardIndex, selectIndex };
      Net.request(Ptl.BoxAwardSelectReq, request);
      this.unanswered = [...this.unanswered, chosen];
      this.awards = [...this.awards, chosen];
    }
  }

  /** Answers the chosen side, -1 when the player can't be asked. */
  private async askPlayer(left: ICardInfo, right: ICardInfo): Promise<number> {
    const question = await openPopup("prefab/SeasonRewardSelect");
    if (!question) return -1;
    question.initData(-1, [left.id, left.count], [right.id, right.count]);
    return new Promise((answer) => {
      question.setCloseCallAfter(() => {
        const side = question._request_reward_idx;
        const { count } = side === 0 ? left : right;
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PlayCardIncreaseAnim, count);
        question.setClickClose(() => this.scheduleOnce(() => answer(side), 0.5));
      });
    });
  }

  private hearAnswer({ result }: proto.Msg_BoxAwardSelectRsp): void {
    const [chosen, ...others] = this.unanswered;
    this.unanswered = others;
    if (!chosen || result === proto.CommonErrorCode.Succeed) return;
    this.awards = this.awards.filter((award) => award !== chosen);
    ShowTips("RewardChoiceFailed");
    this.whenRefused?.();
  }
}
