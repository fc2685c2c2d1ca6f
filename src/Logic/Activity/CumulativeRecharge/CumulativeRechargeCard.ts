/*
 * Shows a day's reward for one track and lets the player claim it. The page calls setView again at
 * a refresh or a change of tab, so one card serves both tracks in turn.
 */
import { Component, type Node, type Sprite } from "@/engine";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { DayState, daysOf } from "./rechargeTracks.rules";

/** The reward for so many days. */
export class CumulativeRechargeCard extends Component {
  day!: Sprite;
  item!: SimpleItem;
  /** It can be taken. */
  current!: Node;
  claimed!: Node;

  setView(index: number, track: number, states: ReadonlyMap<number, DayState>): void {
    const row = daysOf(track)[index];
    if (!row) return;
    // A day that the map doesn't have is neither claimed nor claimable.
    const state = states.get(row.ID);
    const canClaim = state === DayState.Claimable;
    this.claimed.active = state === DayState.Claimed;
    this.current.active = canClaim;
    setTexture(this.day, `Activity/CumulativeRecharge/pic_lc_day${index + 1}`);
    this.item.setView(rewardOf(row), true);
    this.item.setExGrowFund(canClaim);
    // The claim names no day: it takes all that the track has ready.
    const claim = () => Net.requestOnce(Ptl.GetCumulativeRechargeRewardReq, { receiveType: track });
    // Replaced on each call: an old callback would still claim for the track shown before.
    this.item.setClickCallback(canClaim ? claim : null);
  }
}
