import { proto } from "@/Protocol/client_protocol";
import { peakMatchManager } from "../peakMatchManager";
import { allRounds } from "../rounds";

const { NoCert } = proto.PeakMatchPlayerStatus;

export interface BetResult {
  readonly round: proto.PeakMatchTopType;
  /** On whom the player has bet. */
  readonly name: string;
  /** Null until the pairing is decided. */
  readonly isGood: boolean | null;
}

/** The player's bets in this tournament, as far as its brackets are known; the latest round first. */
export function betResults(): BetResult[] {
  return allRounds.toReversed().flatMap((round) =>
    peakMatchManager.pairingsOf(round).flatMap(({ id, players, winerId }) => {
      const backed = peakMatchManager.getBetRoleIDByPkId(id);
      const name = players.find(({ roleId }) => roleId === backed)?.name;
      if (backed === "" || name === undefined) return [];
      // Where neither came, both are out.
      const isOver = winerId !== "" || players.every((player) => player.playerStatus === NoCert);
      return { round, name, isGood: isOver ? winerId === backed : null };
    }),
  );
}
