/*
 * Sets one player against the world's boss and books the outcome when the fight ends. Construction
 * gives the fight the waves that belong to the boss and remembers the world boss's current term.
 * Settling adds up the damage and credits it to the world's boss only if that term still runs,
 * while the deeds and the reported kill don't depend on it.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { worldBossCourse } from "../fight/balance";
import { Fight } from "../fight/Fight";
import { solo } from "../fight/rules";
import { Waves } from "../fight/Waves";
import { countDeed, OtherDeed } from "../players/deeds";
import type { Player } from "../players/Player";
import { bossEntryOf } from "../players/worldBoss";
import type { World } from "../World";
import { fighterOf } from "./fighters";
import { Match } from "./Match";
import type { Result } from "./result";
import type { Seat } from "./Seat";

const { TaskFinishType_BossKillCount } = tab.TaskFinishType;

/** Alone against the world's boss and those who walk before it. */
export class WorldBossFight extends Match {
  readonly type = proto.FightType.SinglePve;
  private readonly term: number;

  constructor(
    id: number,
    player: Player,
    private readonly world: World,
    private readonly bossId: number,
  ) {
    super(id, [player], worldBossFight(id, fighterOf(player), bossId));
    this.term = world.worldBoss.term;
  }

  protected override settle({ player, side }: Seat, result: Result) {
    // The side keeps its damage in several entries. Without any, the sum is 0.
    const damage = [...side.damage.values()].reduce((sum, one) => sum + one, 0);
    // The next one may stand by now.
    if (this.world.worldBoss.term === this.term) {
      this.world.worldBoss.count(player.role.id, damage, result.isWin);
      if (result.isWin) bossEntryOf(player, this.world).kills++;
    }
    // Counts for a lost fight too, unlike the deed below.
    countDeed(player, OtherDeed.FightWorldBoss);
    if (result.isWin) countDeed(player, TaskFinishType_BossKillCount);
    return {
      killedBoss: result.isWin ? [this.bossId] : [],
    };
  }
}

function worldBossFight(id: number, fighter: proto.FightData, bossId: number): Fight {
  // The waves need the fight itself, so they can be set only once it exists.
  const fight = new Fight([fighter], id, [], { ...solo, countsBossesOnly: true });
  fight.waves = new Waves(fight, worldBossCourse(bossId));
  return fight;
}
