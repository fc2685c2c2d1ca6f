/*
 * Fills one reward row for a day's level and star, and turns its buttons into a claim request to
 * the server or a local message that starts a run.
 */
import { progress, RewardRow, RowState } from "@/Logic/Activity/window/RewardRow";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import { starsOf } from "./starsOf.rules";

const CLAIMABLE = 1;

/** What so many knives bring on one day. */
export class FlyKnifeAwardCell extends RewardRow<tab.FlyKnifeTable> {
  private day = 0;

  UpdateContent(level: tab.FlyKnifeTable, star = 0, topScore = 0, status = 0): void {
    this.day = level.ID;
    // The star counts from 0. A level without that step gets target 0, so its row does not offer a
    // run.
    const target = level.Step[star] ?? 0;
    this.lbTitle.text = `插中<color=#ffe14d>${target}</color>把刀\n${progress(topScore, target)}`;
    const rewards = starsOf(level)[star] ?? [];
    for (const [i, item] of this.items.entries()) {
      item.node.active = rewards[i] !== undefined;
      item.setView(rewards[i], true);
    }
    // The score is tested before the status: with a target of 10, a best of 9 gives Go, and 10
    // gives Claim at status 1, otherwise Done.
    if (topScore < target) this.setState(RowState.Go);
    else this.setState(status === CLAIMABLE ? RowState.Claim : RowState.Done);
  }

  override onClickClaim(): void {
    // The request names the day but no star.
    Net.requestOnce(Ptl.GetKnifeThrowingAwardReq, { gateId: this.day });
  }

  override onClickGo(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FLY_KNIFE_START);
  }
}
