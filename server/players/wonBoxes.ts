import { unlockSeconds } from "@/Logic/Main/rankBoxes/boxRules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { now } from "../time";
import type { Player } from "./Player";
import type { WonBox } from "./PlayerData";

const { Lock, Reserve, Unlocking, Unlocked } = proto.RankBoxData.BoxState;

/** Of what a grade may win, how often it is the next better box. */
const LUCK = 0.3;

/** For a ranked fight. Whoever has no room for it goes without. */
export function addWonBox(player: Player): void {
  const boxes = boxesOf(player);
  const position = boxes.indexOf(null);
  const rankLevel = gradeOfScore(player.role.rankData.score);
  const grade = tab.Data.RankGradeTableByGrade.getValue(rankLevel);
  if (position < 0 || !grade) return;
  const boxId = grade.BoxIDList.find(
    (_, i, { length }) => i === length - 1 || Math.random() > LUCK,
  );
  if (boxId === undefined) return;
  boxes[position] = { boxId, rankLevel: grade.Grade, state: Lock, unlockTime: 0 };
}

export function sendBoxes(player: Player): void {
  const rankBoxList = boxesOf(player).map((box) => new proto.RankBoxData(box ?? { boxId: -1 }));
  player.send(Ptl.GetRankPackageInfoRsp, { rankBoxList });
}

/** By position, as they are by now: time goes on for them whether anybody looks or not. */
export function boxesOf(player: Player): (WonBox | null)[] {
  const { boxes } = player.data;
  for (;;) {
    const due = boxes.find((box) => box?.state === Unlocking && box.unlockTime <= now());
    if (!due) return boxes;
    due.state = Unlocked;
    unlockReserved(player, due.unlockTime);
  }
}

/** One at a time. */
export function unlockBox(player: Player, position: number): void {
  const boxes = boxesOf(player);
  const box = boxes[position];
  if (box?.state !== Lock || boxes.some((other) => other?.state === Unlocking)) return;
  beginUnlocking(player, box, now());
}

/** The next to unlock, in place of the one reserved so far. Owners of the season pass may. */
export function reserveBox(player: Player, position: number): void {
  const boxes = boxesOf(player);
  const box = boxes[position];
  const isAllowed = player.role.isDemonPass && boxes.some((other) => other?.state === Unlocking);
  if (box?.state !== Lock || !isAllowed) return;
  for (const other of boxes) if (other?.state === Reserve) other.state = Lock;
  box.state = Reserve;
}

/** Leaves room for another one. */
export function takeBox(player: Player, position: number): void {
  const { boxes } = player.data;
  const wasUnlocking = boxes[position]?.state === Unlocking;
  boxes[position] = null;
  if (wasUnlocking) unlockReserved(player, now());
}

function unlockReserved(player: Player, time: number): void {
  const next = player.data.boxes.find((box) => box?.state === Reserve);
  if (next) beginUnlocking(player, next, time);
}

function beginUnlocking({ role }: Player, box: WonBox, time: number): void {
  const row = tab.Data.BoxTableByBoxID.getValue(box.boxId);
  box.state = Unlocking;
  box.unlockTime = time + (row ? unlockSeconds(row, time, role.rankData.buffEndUTC) : 0);
}
