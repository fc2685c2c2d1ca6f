import { proto } from "@/Protocol/client_protocol";
import { writeWhole } from "../scripts/writeWhenChanged";
import { notify } from "./players/notices";
import type { Players } from "./players/Players";
import { readOrPutAside } from "./readOrPutAside";

/** Many may be away, and have to be read first. */
const A_SECOND = 10;

interface Payout {
  readonly id: string;
  readonly rewards: readonly Reward[];
  readonly notice: string;
}

type Reward = Pick<proto.RewardSimpleInfo, "rewardType" | "rewardId" | "rewardCount">;

/** What comes unasked to players, whether they are there or not; a scrolling notice tells of it. */
export class Payouts {
  private readonly due: Payout[];
  private isSaved = true;

  constructor(
    private readonly players: () => Players,
    private readonly file?: string,
  ) {
    this.due = (file && readOrPutAside(file, (text): Payout[] => JSON.parse(text))) || [];
  }

  owe(id: string, rewards: readonly proto.RewardSimpleInfo[], notice: string): void {
    const plain = rewards.map(({ rewardType, rewardId, rewardCount }) => ({
      ...{ rewardType, rewardId, rewardCount },
    }));
    this.due.push({ id, rewards: plain, notice });
    this.isSaved = false;
  }

  /** Runs every second. */
  tick(): void {
    for (const { id, rewards, notice } of this.due.splice(0, A_SECOND)) {
      const player = this.players().find(id);
      if (!player) continue;
      player.give(rewards.map((reward) => new proto.RewardSimpleInfo(reward)));
      notify(player, notice);
      this.isSaved = false;
    }
    if (!this.isSaved && this.file) writeWhole(this.file, JSON.stringify(this.due));
    this.isSaved = true;
  }
}
