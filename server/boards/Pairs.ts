/*
 * Ranks pairs of fighters by the waves they held out. A board orders the pairs by their joined
 * ids, while a map beside it holds the packed record under the same key. Records are unpacked only
 * when asked for, and what others see of the two is filled in at that moment.
 */
import { encode, proto } from "@/Protocol/client_protocol";
import { Board } from "./Board";

/** Two who held out together. `packed`, since few ever look at their decks. */
export interface Pair {
  ids: string;
  waves: number;
  time: number;
  packed: string;
}

/**
 * With 0 waves it never gets onto the board, as `put` wants more than the 0 that unknown ids
 * score.
 */
export const noPair: Pair = { ids: "", waves: 0, time: 0, packed: "" };

export function pairOf(fighters: readonly proto.FightData[], waves: number, time = 0): Pair {
  const [left, right] = fighters.map(
    ({ roleId: roleUUID, deckData, lordData }) =>
      new proto.CooperationRankingBaseData({
        roleData: new proto.RankingBaseRoleData({ roleUUID }),
        cardLists: [...deckData, lordData],
      }),
  );
  // With fewer than two fighters a side is undefined, and its field is then left out.
  const record = new proto.CooperationBothRankingData({
    ...(left && { leftPlayerData: left }),
    ...(right && { rightPlayerData: right }),
    maxRoundCount: waves,
    timestamp: time,
  });
  // Sorted, so that the same two share one key whoever stood left: fighters "b", "a" and "a", "b"
  // both give "a,b".
  const ids = fighters.map(({ roleId }) => roleId).sort();
  return { ids: ids.join(), waves, time, packed: Buffer.from(encode(record)).toString("base64") };
}

/** Who held out longest together, each two once. */
export class Pairs {
  private readonly board = new Board();
  private readonly pairs = new Map<string, Pair>();

  constructor(private readonly summaryOf: (id: string) => proto.RankingBaseRoleData) {}

  put(pair: Pair): void {
    // One of the two may have a better one with somebody else, and no longer keep this.
    if (pair.waves <= this.board.scoreOf(pair.ids)) return;
    this.pairs.set(pair.ids, pair);
    this.board.put(pair.ids, pair.waves, pair.time);
  }

  top(count: number): proto.CooperationBothRankingData[] {
    return this.board.top(count).flatMap(({ id }) => this.find(id) ?? []);
  }

  placeOf(ids: string): number {
    return this.board.placeOf(ids);
  }

  find(ids: string): proto.CooperationBothRankingData | null {
    const pair = this.pairs.get(ids);
    if (!pair) return null;
    const record = proto.CooperationBothRankingData.decode(Buffer.from(pair.packed, "base64"));
    // The packed record holds just the id of each, so a changed name or picture shows without
    // packing the pair again.
    for (const player of [record.leftPlayerData, record.rightPlayerData])
      if (player) player.roleData = this.summaryOf(player.roleData.roleUUID);
    return record;
  }
}
