import { ofAccount } from "@/Logic/Common/account/account";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { GiftState } from "./giftState.rules";

/** Gifts of which each unlocks the next, offered for a while. Those that end first come first. */
export class GiftChains {
  static readonly getInstance = ofAccount(() => new GiftChains());

  list: readonly proto.LimitedTimeGiftInfo[] = [];

  setAll(chains: readonly proto.LimitedTimeGiftInfo[]): void {
    this.list = [...chains].sort((a, b) => a.endTimeUtc - b.endTimeUtc || a.giftType - b.giftType);
  }

  /** A new chain, or how one stands now. It is gone once all of it is taken, or its time is over. */
  put(chain: proto.LimitedTimeGiftInfo): void {
    const others = this.list.filter(({ giftType }) => giftType !== chain.giftType);
    this.setAll(isDone(chain) ? others : [...others, chain]);
  }
}

/** A gift that was ordered in time may come after the end. */
const isDone = ({ giftStatus, endTimeUtc }: proto.LimitedTimeGiftInfo): boolean =>
  endTimeUtc <= getServerUtcTime() ||
  (giftStatus.size > 0 && [...giftStatus.values()].every((state) => state === GiftState.Taken));

/** Of a chain, the first gift that can be had decides. */
export function hasFreeGift({ giftStatus }: proto.LimitedTimeGiftInfo): boolean {
  const [id] = [...giftStatus].find(([, state]) => state === GiftState.Available) ?? [];
  return id !== undefined && tab.Data.LimitedTimeGiftTableByID.getValue(id)?.LTRechargeID === 0;
}
