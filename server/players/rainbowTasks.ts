import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { draw } from "../draw";
import { deed } from "../occasions";
import { hasRainbowTasks } from "./gates";
import { canDo } from "./openTasks";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { currentSeason } from "./season";

const { Open, UnOpen, Reward, HaveReward } = proto.TaskState;

type Task = tab.RainbowTaskTable;

/** Levels count from 0. One after the other has its task; those before are done. */
interface Ladder {
  season: number;
  /** By level, ids of `RainbowTaskTable`. */
  tasks: number[];
  running: number;
  score: number;
  /** The lobby has yet to tell of the score. */
  isNews: boolean;
  /** The left rewards are paid for. */
  isUpgraded: boolean;
  /** Levels whose rewards were taken. */
  left: number[];
  right: number[];
}

const newLadder = (season: number, tasks: number[]): Ladder => ({
  season,
  tasks,
  running: 0,
  score: 0,
  isNews: false,
  isUpgraded: false,
  left: [],
  right: [],
});

const kept = keep<{ rainbowTasks: Ladder }>({ rainbowTasks: newLadder(0, []) });

export function ladderOf(player: Player): Ladder {
  if (kept(player).rainbowTasks.tasks.length === 0)
    beginLadder(player, player.role.rankData.fightId);
  return kept(player).rainbowTasks;
}

export function beginLadder(player: Player, season: number): void {
  let before: Task | undefined;
  const tasks = tab.Data.RainbowTaskRewardTable.map(({ ID }) => {
    before = drawTask(player, ID, before);
    return before?.ID ?? 0;
  });
  kept(player).rainbowTasks = newLadder(season, tasks);
  noteRunning(player);
}

/** One that asks for something else than the other. */
function drawTask(player: Player, level: number, other?: Task): Task | undefined {
  const rows = tab.Data.RainbowTaskTable.filter(
    ({ Level, Type }) => Level === level && Type !== other?.Type && canDo(player, Type),
  );
  return draw(rows, 1)[0];
}

/** That of a season that has ended stands still until the player comes for the next one. */
export const isLadderOn = (player: Player): boolean =>
  hasRainbowTasks(player) && ladderOf(player).season >= currentSeason();

const rowOf = ({ tasks }: Ladder, level: number): Task | undefined =>
  tab.Data.RainbowTaskTableByID.getValue(tasks[level] ?? 0);

const targetOf = (ladder: Ladder, level: number): number =>
  rowOf(ladder, level)?.FinishCondition ?? 0;

export const isDone = (ladder: Ladder, level: number): boolean =>
  level <= ladder.running && scoreOf(ladder, level) >= targetOf(ladder, level);

function scoreOf(ladder: Ladder, level: number): number {
  if (level === ladder.running) return ladder.score;
  return level < ladder.running ? targetOf(ladder, level) : 0;
}

// --- What happens on it ---

deed.on((player, done, times) => {
  const ladder = ladderOf(player);
  const { running, score } = ladder;
  if (rowOf(ladder, running)?.Type !== done || isDone(ladder, running) || !isLadderOn(player))
    return;
  ladder.score = Math.min(targetOf(ladder, running), score + times);
  ladder.isNews = true;
  noteRunning(player);
});

/** Answers what the lobby has yet to tell. */
export function takeNews(player: Player): proto.RainbowTaskPushData | null {
  const ladder = ladderOf(player);
  if (!ladder.isNews) return null;
  ladder.isNews = false;
  return runningOf(ladder);
}

export function finishTask(player: Player): proto.RainbowTaskPushData {
  const ladder = ladderOf(player);
  setScore(player, targetOf(ladder, ladder.running));
  return runningOf(ladder);
}

/** `pay` is asked only if there is another one. */
export function changeTask(player: Player, pay: () => boolean): boolean {
  const ladder = ladderOf(player);
  const { tasks, running } = ladder;
  const task = drawTask(player, running, rowOf(ladder, running));
  if (!task || !pay()) return false;
  tasks[running] = task.ID;
  setScore(player, 0);
  return true;
}

/** Of one of a level's rewards. The first that is taken opens the next level. */
export function takeReward(player: Player, level: number, isLeft: boolean) {
  const ladder = ladderOf(player);
  const entry = levelsOf(ladder)[level];
  const slot = isLeft ? entry?.leftReward : entry?.rightReward;
  if (slot?.rewardState !== Reward) return null;
  (isLeft ? ladder.left : ladder.right).push(level);
  if (level === ladder.running && level + 1 < ladder.tasks.length) {
    ladder.running++;
    setScore(player, 0);
  }
  return slot.rewardInfo;
}

function setScore(player: Player, score: number): void {
  Object.assign(ladderOf(player), { score, isNews: false });
  noteRunning(player);
}

/** The client looks there before it hears anything. */
function noteRunning(player: Player): void {
  player.role.runningRainbowTask = runningOf(ladderOf(player));
}

// --- As the client knows it ---

const runningOf = (ladder: Ladder): proto.RainbowTaskPushData =>
  new proto.RainbowTaskPushData({
    data: show(ladder, ladder.running),
    taskStarLv: ladder.running,
  });

function show(ladder: Ladder, level: number): proto.RainbowTaskData {
  const taskId = ladder.tasks[level] ?? 0;
  return new proto.RainbowTaskData({
    UUId: `${ladder.season}-${taskId}`,
    taskId,
    score: scoreOf(ladder, level),
    state: level <= ladder.running ? Open : UnOpen,
  });
}

export function levelsOf(ladder: Ladder): proto.RainbowInfoData[] {
  return tab.Data.RainbowTaskRewardTable.map((row, level) => {
    const slot = (rewardInfo: proto.RewardSimpleInfo, taken: number[], isOffered: boolean) => {
      const isDue = isOffered && isDone(ladder, level);
      const rewardState = taken.includes(level) ? HaveReward : isDue ? Reward : UnOpen;
      return new proto.RainbowRewardData({ rewardInfo, rewardState });
    };
    const [left, right] = rewardsOf(
      [row.LeftRewardID, row.RightRewardID],
      [row.LeftRewardCount, row.RightRewardCount],
      [row.LeftRewardType, row.RightRewardType],
    );
    return new proto.RainbowInfoData({
      data: show(ladder, level),
      leftReward: slot(left!, ladder.left, ladder.isUpgraded),
      rightReward: slot(right!, ladder.right, true),
    });
  });
}

/** What was earned and not taken. */
export const rewardsLeft = (ladder: Ladder): proto.RewardSimpleInfo[] =>
  levelsOf(ladder)
    .flatMap(({ leftReward, rightReward }) => [leftReward, rightReward])
    .filter(({ rewardState }) => rewardState === Reward)
    .map(({ rewardInfo }) => rewardInfo);
