/*
 * Lets a player fight a deck whose owner takes no part, and settles the result. Both sides are
 * built as fight data when the match is created; afterwards settle counts the fight, has
 * tellOfAttack work out the points and gives the coins for a victory. The defending side comes
 * from defenderOf, which also serves attacks by robots.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Fight } from "../fight/Fight";
import { cardOf, fighterOf, fighterWith } from "../matches/fighters";
import { Match, OPPONENT } from "../matches/Match";
import type { Result } from "../matches/result";
import type { Seat } from "../matches/Seat";
import { countFight } from "../players/deeds";
import type { Player } from "../players/Player";
import { itemReward } from "../players/rewards";
import type { Robot } from "../robots";
import type { Arena } from "./Arena";
import { tellOfAttack } from "./attack";
import { standingOf } from "./standing";

/** The defence deck at its owner's levels. Until there is one, the deck in use has to do. */
export function defenderOf(who: Player | Robot): proto.FightData {
  // Only players have a role. A robot brings its fighter ready-made.
  if (!("role" in who)) return who.fighter;
  const { defendDeckData, defendLordData } = who.role;
  if (defendDeckData.length === 0) return fighterOf(who);
  // Its owner may have exchanged a card for another one since.
  const grown = ({ staticId }: proto.FightCardData) =>
    cardOf(who, who.item(staticId) ?? new proto.ItemData({ staticId, level: 1 }));
  // Cards are looked up by staticId at this moment: one saved at level 3 and now at 7 fights at 7.
  // One no longer owned fights at level 1.
  return fighterWith(who, {
    deckData: defendDeckData.map(grown),
    lordData: grown(defendLordData),
  });
}

/** Against a deck that its owner has left behind. */
export class ArenaFight extends Match {
  readonly type = proto.FightType.ArenaContest;

  constructor(
    id: number,
    player: Player,
    readonly defender: Player | Robot,
    private readonly arena: Arena,
  ) {
    // The attacker is side 0 and the defender side 1. Only the attacker has a seat, so settle is
    // not run for the defender.
    super(id, [player], new Fight([fighterOf(player), defenderOf(defender)], id, [OPPONENT]));
  }

  protected override settle({ player }: Seat, result: Result) {
    countFight(player, result.isWin);
    // Must be read before tellOfAttack, which may add points and so move the player to another
    // place.
    standingOf(player).lastRank = this.arena.placeOf(player.role.id);
    const gain = tellOfAttack(this.arena, player, this.defender, result.isWin);
    const { ArenaContestFightReward } = tab.Data.GetKeyValue_ConfigTable();
    // A pair of item and count. A defeat gives no coins.
    const [coin = 0, count = 0] = ArenaContestFightReward;
    const rewards = result.isWin ? [itemReward(coin, count)] : [];
    player.give(rewards);
    return {
      rewards,
      addArenaContestScore: gain,
    };
  }
}
