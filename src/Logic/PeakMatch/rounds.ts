import { proto } from "@/Protocol/client_protocol";

const { Top64, Top32, Top16, Top8, Top4, Top2 } = proto.PeakMatchTopType;

/** How far the tournament has come. */
export enum PeakMatchProgressStep {
  /** Not looked at yet. */
  unkown = 0,
  /** There is none, or it is over. */
  lock = 1,
  selectStart = 2,
  InSelect = 3,
  outer = 4,
  champion = 5,
}

/** Where the base info has the times of a stage with rounds. */
export type Stage = "outTime" | "championTime";

interface Round {
  readonly stage: Stage;
  /** Its place in the stage. */
  readonly index: 0 | 1 | 2;
  /** Who plays in it, and what for. */
  readonly players: string;
  readonly title: string;
}

export const rounds: Readonly<Partial<Record<proto.PeakMatchTopType, Round>>> = {
  [Top64]: { stage: "outTime", index: 0, players: "64强", title: "64进32强" },
  [Top32]: { stage: "outTime", index: 1, players: "32强", title: "32进16强" },
  [Top16]: { stage: "outTime", index: 2, players: "16强", title: "16进8强" },
  [Top8]: { stage: "championTime", index: 0, players: "8强", title: "8进4强" },
  [Top4]: { stage: "championTime", index: 1, players: "半决赛", title: "半决赛" },
  [Top2]: { stage: "championTime", index: 2, players: "决赛", title: "决赛" },
};

export const allRounds = [Top64, Top32, Top16, Top8, Top4, Top2] as const;

export function stepAt(
  now: number,
  { selectTime, outTime, championTime }: proto.Msg_GetPeakMatchInfoRsp,
): PeakMatchProgressStep {
  const isBefore = (time = 0) => now < time;
  if (isBefore(selectTime?.startTime[0])) return PeakMatchProgressStep.selectStart;
  if (isBefore(selectTime?.OverTime)) return PeakMatchProgressStep.InSelect;
  if (isBefore(outTime?.OverTime)) return PeakMatchProgressStep.outer;
  if (isBefore(championTime?.OverTime)) return PeakMatchProgressStep.champion;
  return PeakMatchProgressStep.lock;
}

/** The pairings of a zone in the first, second or last of its rounds. */
export function pairingsIn(
  { outSideList, midList, innerMatch }: proto.PeakMatchZoneInfo,
  index: Round["index"],
): proto.PeakMatchPkInfo[] {
  return [outSideList, midList, innerMatch ? [innerMatch] : []][index] ?? [];
}
