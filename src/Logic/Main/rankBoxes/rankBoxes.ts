import { palette } from "@/art/style";
import type { Component, Label } from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import { isWorthAnAdvert, secondsToOpen } from "./box.rules";

const { Reserve, Unlocking } = proto.RankBoxData.BoxState;

/** A box and its position, then those of the boxes that are reserved and that unlock; -1 for none. */
export type BoxView = readonly [
  position: number,
  box: proto.RankBoxData,
  reserved?: number,
  unlocking?: number,
];

export function viewOf(position: number, boxes: readonly proto.RankBoxData[]): BoxView {
  const last = (state: proto.RankBoxData.BoxState) =>
    boxes.findLastIndex((box) => box.boxId > 0 && box.state === state);
  const box = boxes[position] ?? new proto.RankBoxData({ boxId: -1 });
  return [position, box, last(Reserve), last(Unlocking)];
}

export function askForBoxes(): void {
  Net.request(Ptl.GetRankPackageInfoReq);
}

const speedUpEnd = (): number => Role.Instance.RoleData.rankData.buffEndUTC;

/** Whether boxes take half their time just now. */
export const isSpedUp = (): boolean => getServerUtcTime() <= speedUpEnd();

export const secondsOfSpeedUp = (): number => speedUpEnd() - getServerUtcTime();

export const waitFor = (box: proto.RankBoxData, row: tab.BoxTable): number =>
  secondsToOpen(box, row, getServerUtcTime(), speedUpEnd());

/** Only so many a day. */
const adverts = ofAccount(() => ({ areUsedUp: false }));

export function noteAdverts({ noAdvertLeft }: proto.Msg_GetRankPackageInfoRsp): void {
  adverts().areUsedUp = noAdvertLeft;
}

/** Whether an advert opens what still takes so long. */
export const opensForAdvert = (seconds: number): boolean =>
  !adverts().areUsedUp && isWorthAnAdvert(seconds);

/** In diamonds; red for whoever can't pay it. */
export function showPrice(label: Label, price: number): void {
  label.text = price;
  label.node.color = Role.Instance.Diamond < price ? palette.bad : palette.text;
}

/**
 * Shows every second what a box still takes. The server's word that it can be opened may come a
 * moment later: `finish` shows it until then.
 */
export function countDown(
  screen: Component,
  { unlockTime }: proto.RankBoxData,
  show: (seconds: number) => void,
  finish: () => void,
): void {
  const tick = () => {
    const left = unlockTime - getServerUtcTime();
    if (left > -1) {
      show(Math.max(0, left));
      return;
    }
    screen.unschedule(tick);
    finish();
    askForBoxes();
  };
  show(Math.max(0, unlockTime - getServerUtcTime()));
  screen.schedule(tick, 1);
}
