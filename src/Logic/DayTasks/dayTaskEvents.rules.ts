import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** How the player stands with a task, as it is told. */
export interface DayTask {
  readonly taskID: number;
  readonly taskProgress: number;
  readonly state: number;
}

/** An event whose days each open some tasks. Their score leads to further rewards. */
export interface DayTaskEvent {
  readonly name: string;
  readonly days: number;
  /** The smaller a number, the higher its tasks stand in the list. */
  readonly states: {
    readonly open: number;
    readonly finished: number;
    /** Its reward was taken. An advert brings another one, if the task has one. */
    readonly claimed: number;
    readonly claimedTwice: number;
  };
  readonly advert: tab.AdvertPosType;
  readonly tasks: () => readonly DayTaskRow[];
  readonly steps: () => readonly ScoreStepRow[];
}

type Rows = typeof tab.Data;
export type DayTaskRow = Rows["HeroLoadTaskTable" | "WuyiTaskTable"][number];
export type ScoreStepRow = Rows["HeroLoadTaskScoreTable" | "WuyiTaskScoreTable"][number];

export const heroRoad: DayTaskEvent = {
  name: "heroload",
  days: 7,
  states: {
    open: proto.HLTaskType.TaskOpen,
    finished: proto.HLTaskType.Award,
    claimed: proto.HLTaskType.GetNormalAward,
    claimedTwice: proto.HLTaskType.GetADAward,
  },
  advert: tab.AdvertPosType.AdvertPosType_HeroLoadADGetAward,
  tasks: () => tab.Data.HeroLoadTaskTable,
  steps: () => tab.Data.HeroLoadTaskScoreTable,
};

export const mayDay: DayTaskEvent = {
  name: "wuyi",
  days: 5,
  states: {
    open: proto.WYTaskType.WYTaskOpen,
    finished: proto.WYTaskType.WYAward,
    claimed: proto.WYTaskType.WYGetNormalAward,
    claimedTwice: proto.WYTaskType.WYGetADAward,
  },
  advert: tab.AdvertPosType.AdvertPosType_WuYiActivity,
  tasks: () => tab.Data.WuyiTaskTable,
  steps: () => tab.Data.WuyiTaskScoreTable,
};

export const advertRewardOf = ({ ADRewardID, ADRewardType, ADRewardCount }: DayTaskRow) =>
  rewardOf({ RewardID: ADRewardID, RewardType: ADRewardType, RewardCount: ADRewardCount });
