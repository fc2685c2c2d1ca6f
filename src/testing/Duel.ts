import { expect } from "vitest";
import { Effect } from "@/Logic/Fight/Effect";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightInstance, type FightScene, FightStatus } from "@/Logic/Fight/FightScene";
import { tab } from "@/Table/table_gen";
import type { Side } from "../../server/fight/Side";
import type { Seat } from "../../server/matches/Seat";
import type { Player } from "../../server/players/Player";
import type { ServerInside } from "./ServerInside";
import { run } from "./stage";

/** What client and server have to agree on. */
interface Board {
  /** Of the player, and behind them those of the other one, if there is one. */
  readonly towers: string;
  readonly hearts: string;
  /** Who still walks, by their ids. */
  readonly enemies: string;
  readonly strength: string;
  readonly cost: number;
}

interface Standing {
  readonly card: number;
  readonly level: number;
  /** The effects of its buffs. */
  readonly signs: readonly number[];
}

const describe = (towers: readonly (Standing | null)[]): string =>
  towers
    .map((tower) => {
      if (!tower) return "-";
      const signs = tower.signs.toSorted((a, b) => a - b).join("+");
      return `${tower.card}/${tower.level}${signs && `(${signs})`}`;
    })
    .join(" ");

const inOrder = (enemies: readonly { readonly id: number }[]): string =>
  enemies
    .map(({ id }) => id)
    .toSorted((one, other) => one - other)
    .join(" ");

const signOf = (buff: number): number => tab.Data.BuffTableByID.getValue(buff)?.EffectID ?? 0;

function boardAtServer({ fight }: Seat): Board & { mana: number } {
  const towersOf = ({ towers }: Side) =>
    describe(
      towers.map((tower) => {
        if (!tower) return null;
        const signs = fight.buffs.of(tower).flatMap(({ id }) => signOf(id) || []);
        return { card: tower.shape, level: tower.level, signs };
      }),
    );
  const { sides } = fight;
  const { cost, mana } = fight.side(0);
  return {
    towers: sides.map(towersOf).join(" | "),
    hearts: sides.map(({ hearts }) => hearts).join(" "),
    enemies: inOrder(sides.flatMap(({ enemies }) => enemies)),
    strength: sides.map(({ strength }) => strength).join(" "),
    cost,
    mana,
  };
}

function boardAtClient(scene: FightScene): Board {
  const ofBuffs = new Set(tab.Data.BuffTable.map(({ EffectID }) => EffectID));
  const towersOf = (isOwn: boolean) =>
    describe(
      scene.towersOf(isOwn).map((tower) => {
        if (!tower) return null;
        const effects = tower.node.getAllBelow(Effect).map(({ table }) => table?.ID ?? 0);
        const signs = effects.filter((effect) => ofBuffs.has(effect));
        return { card: tower.CardId, level: tower.Level, signs };
      }),
    );
  const sides = FightMsgManager.Instance.otherFightData ? [true, false] : [true];
  const { playerHp, strengthData, strengthDataOther } = scene;
  return {
    towers: sides.map(towersOf).join(" | "),
    hearts: playerHp.slice(0, sides.length).join(" "),
    // What the server has dead or through shows a little longer.
    enemies: inOrder(
      scene
        .livingEnemies()
        .filter((enemy) => !enemy.isDying() && !enemy.isEscaped())
        .map(({ InstanceId }) => ({ id: InstanceId })),
    ),
    strength: [strengthData, strengthDataOther].slice(0, sides.length).join(" "),
    cost: scene.currentCost,
  };
}

/**
 * A fight of the real client at the real server. The server's board travels to the client
 * behind each of its frames: whenever nothing is under way, the client has to show the same.
 */
export class Duel {
  /** How often both were compared. */
  comparisons = 0;
  /** By how much the shown mana was behind, each time. It may, but has to catch up. */
  readonly manaBehind: number[] = [];
  /**
   * How often the server did something else than the client had foretold, or refused it. The client
   * puts it right by a new board, so that both are the same again when they are compared.
   */
  surprises = 0;

  private known: ReturnType<typeof boardAtServer> | null = null;

  private constructor(
    readonly scene: FightScene,
    readonly match: Seat,
    server: ServerInside,
  ) {
    scene.checkForetold = this.countSurprises(scene.checkForetold);
    scene.settle = this.countSurprises(scene.settle);
    server.onTick = () => {
      if (match.end) return;
      // In a battle of many, others may have done something to the board since its frame.
      const board = match.fight.lastEvent ? null : boardAtServer(match);
      server.travel(() => {
        this.known = board;
      });
    };
  }

  /** `seed`: decides about everything that happens by chance. `enter`: leads into another kind. */
  static async begin(
    server: ServerInside,
    player: Player,
    seed: number,
    enter = () => FightLoader.Instance.MatchPvP(),
  ): Promise<Duel> {
    server.world.matches.newId = () => seed;
    enter();
    for (let waited = 0; waited < 20; waited += 0.1) {
      await run(0.1);
      const match = server.world.matches.of(player);
      if (match && FightInstance?.isReady) return new Duel(FightInstance, match, server);
    }
    throw new Error("The fight didn't begin");
  }

  private countSurprises<Told extends unknown[]>(hear: (this: FightScene, ...told: Told) => void) {
    return (...told: Told): void => {
      const { scene } = this;
      const awaited = scene.snapshotsAwaited;
      hear.apply(scene, told);
      if (scene.snapshotsAwaited > awaited) this.surprises++;
    };
  }

  /** The player can act. */
  get isRunning(): boolean {
    return this.scene.status === FightStatus.Running && !this.match.end;
  }

  async run(seconds: number): Promise<void> {
    for (let left = seconds; left > 0.05; left -= 0.1) {
      await run(0.1);
      this.compare();
    }
  }

  private get isUnderWay(): boolean {
    const { cmdArray, enablePreArray } = this.scene;
    return (
      cmdArray.length > 0 ||
      // A tower that transforms shows its old shape to the end.
      enablePreArray.some(({ Ref }) => Ref > 0) ||
      FightMsgManager.Instance.EventCount() > 0
    );
  }

  private compare(): void {
    const { known, scene, match } = this;
    if (!known || !this.isRunning || this.isUnderWay) return;
    const { mana, ...board } = known;
    const time = `after ${match.fight.time} ms`;
    expect(boardAtClient(scene), time).toEqual(board);
    expect(scene.currentMana, time).toBeLessThanOrEqual(mana);
    this.manaBehind.push(mana - scene.currentMana);
    this.comparisons++;
  }
}
