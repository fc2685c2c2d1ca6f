import { unlockSeconds } from "@/Logic/Main/rankBoxes/box.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { brings, worthOf } from "../economy";
import { now } from "../time";
import { isAdvertLeft } from "./adverts";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { boxReward } from "./rewards";

const { Lock, Reserve, Unlocking, Unlocked } = proto.RankBoxData.BoxState;

export interface WonBox {
  boxId: number;
  /** The grade in which it was won. */
  rankLevel: number;
  state: proto.RankBoxData.BoxState;
  /** When it can be opened, once it unlocks. */
  unlockTime: number;
}

/** Won in ranked fights, by position; null where there is none. */
export const wonBoxesOf = keep<{ boxes: (WonBox | null)[] }>({ boxes: [null, null, null, null] });

/** Of what a grade may win, how often it is the next better box. */
const LUCK = 0.3;

/** For a ranked fight. Whoever has no room for it goes without; otherwise this is the box. */
export function addWonBox(player: Player): number | null {
  const boxes = boxesOf(player);
  const position = boxes.indexOf(null);
  const rankLevel = gradeOfScore(player.role.rankData.score);
  const grade = tab.Data.RankGradeTableByGrade.getValue(rankLevel);
  if (position < 0 || !grade) return null;
  const boxId = grade.BoxIDList.find(
    (_, i, { length }) => i === length - 1 || Math.random() > LUCK,
  );
  if (boxId === undefined) return null;
  boxes[position] = { boxId, rankLevel: grade.Grade, state: Lock, unlockTime: 0 };
  return boxId;
}

/** They open one at a time, while the player is awake. */
const HOURS = 16;

brings("boxes won", "fights", ({ fights, cups }) => {
  const boxes = tab.Data.RankGradeTableByGrade.getValue(gradeOfScore(cups))?.BoxIDList ?? [];
  const onAverage = (of: (box: number) => number) =>
    boxes
      .map(of)
      .reduceRight((better, value) => LUCK * better + (1 - LUCK) * value, of(boxes.at(-1) ?? 0));
  const hours = onAverage(
    (id) => (tab.Data.BoxTableByBoxID.getValue(id)?.UnlockSeconds ?? 0) / 3600,
  );
  return Math.min(fights / 2, HOURS / hours) * onAverage((id) => worthOf(boxReward(id)));
});

export function sendBoxes(player: Player): void {
  const rankBoxList = boxesOf(player).map((box) => new proto.RankBoxData(box ?? { boxId: -1 }));
  const noAdvertLeft = !isAdvertLeft(player, tab.AdvertPosType.AdvertPosType_AccelerateOpenBox);
  player.send(Ptl.GetRankPackageInfoRsp, { rankBoxList, noAdvertLeft });
}

/** By position, as they are by now: time goes on for them whether anybody looks or not. */
export function boxesOf(player: Player): (WonBox | null)[] {
  const { boxes } = wonBoxesOf(player);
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
  const { boxes } = wonBoxesOf(player);
  const wasUnlocking = boxes[position]?.state === Unlocking;
  boxes[position] = null;
  if (wasUnlocking) unlockReserved(player, now());
}

function unlockReserved(player: Player, time: number): void {
  const next = wonBoxesOf(player).boxes.find((box) => box?.state === Reserve);
  if (next) beginUnlocking(player, next, time);
}

function beginUnlocking({ role }: Player, box: WonBox, time: number): void {
  const row = tab.Data.BoxTableByBoxID.getValue(box.boxId);
  box.state = Unlocking;
  box.unlockTime = time + (row ? unlockSeconds(row, time, role.rankData.buffEndUTC) : 0);
}
