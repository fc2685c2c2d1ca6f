import { type ClipPlayer, Component, type Label, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getFormatString, getTip } from "@/Logic/Utils/GameUtils/texts";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";

/** Of a step on a track of rewards. */
export enum ItemStatus {
  /** Not reached yet. */
  cannt = 0,
  can = 1,
  got = 2,
}

interface Step {
  readonly rewardType?: tab.RewardType;
  readonly rewardId?: number;
  readonly rewardCount?: number;
  readonly label: string;
  readonly claim: () => void;
  /** What a touch tells before the step is reached; otherwise it tells about the reward. */
  readonly hint?: string;
  readonly whiteBox?: boolean;
}

/** A step on the track of rewards that a launch pop-up shows: one form for each track. */
export class PveLauncherNew_RewardItem extends Component {
  item!: SimpleItem;
  canReceiveNode!: Node;
  hasGot!: Node;
  label!: Label;
  animation!: ClipPlayer;

  /** For the waves that two players have held out. */
  setStatus(row: tab.PveClearRewardTable, status: ItemStatus): void {
    const { Wave: waveNum, RewardType: rewardType, RewardID: rewardId } = row;
    const hint = getTip("PveLauncherNew_RewardItem_wave");
    this.show(status, {
      rewardType,
      rewardId,
      rewardCount: row.RewardCount,
      label: `${waveNum}回合`,
      claim: () => Net.requestOnce(Ptl.GetPveClearRewardReq, { waveNum }),
      hint: getFormatString(hint, waveNum),
      whiteBox: false,
    });
  }

  /** For fights won in a row. */
  setStatusPvp(row: tab.PvpContinuousWinBoxRewardTable, status: ItemStatus): void {
    const { WinCount: id, RewardType: rewardType, RewardID: rewardId } = row;
    this.show(status, {
      rewardType,
      rewardId,
      rewardCount: row.RewardCount,
      label: `${id}连胜`,
      claim: () => Net.requestOnce(Ptl.GetContinuousWinBoxRewardReq, { id }),
    });
  }

  /** For how long the player stayed among many. */
  setStatusPvpDTS(row: tab.TaoshaRankRewardTable, status: ItemStatus): void {
    const { ID: id, EndRank, RewardTypeArr, RewardIDArr, RewardCountArr } = row;
    this.show(status, {
      rewardType: RewardTypeArr[0],
      rewardId: RewardIDArr[0],
      rewardCount: RewardCountArr[0],
      label: EndRank === 1 ? "第1名" : `前${EndRank}名`,
      claim: () => Net.requestOnce(Ptl.GetDTSBoxRewardReq, { id }),
    });
  }

  private show(status: ItemStatus, step: Step): void {
    const { rewardType, rewardId, rewardCount, label, claim, hint, whiteBox = true } = step;
    const reward = new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });
    this.item.setView(reward, whiteBox);
    this.item.setNameVisible(false);
    this.canReceiveNode.active = status === ItemStatus.can;
    this.hasGot.active = status === ItemStatus.got;
    this.label.text = label;
    if (status === ItemStatus.can) {
      this.animation.play();
      this.item.setClickCallback(claim);
    } else if (status === ItemStatus.cannt && hint) {
      this.item.setClickCallback(() => ShowTipsOfCustomString(hint));
    }
  }
}
