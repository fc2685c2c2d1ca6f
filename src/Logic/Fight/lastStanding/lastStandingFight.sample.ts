/*
 * Sets up battles of many for looking at: the board in full swing, the open rule list, the ranking
 * and the last winner. Each sample starts from `board`, which opens a fight with given ranks and
 * then plays events for towers and enemies, as a server would send them. What comes on top is
 * scheduled on the scene.
 */
import type { Samples } from "@/dev/samples";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { battleOfMany, openFight, play } from "@/testing/fight";
import type { FightScene } from "../FightScene";

const { BuidTower, AddEnemy, EnergyRelease, SpeedEnemy } = proto.FightEvtNum;
const { SelectTarget } = proto.MultiPvpTargetRule;

/** By their numbers: the first of 36 to go was the 36th. */
const out = Object.fromEntries(
  [7, 12, 19, 3, 30, 22, 35, 9, 16, 27, 5].map((num, i) => [num, 36 - i]),
);

/** In the middle of it, with eleven players out. */
async function board(ranks: Record<number, number> = out): Promise<FightScene> {
  // The keys of `ranks` are player numbers and the values their places. The default list gives
  // player 7 place 36, player 12 place 35 and so on to player 5 with place 26, which leaves 25 in
  // the fight.
  const battle = battleOfMany(ranks);
  const scene = await openFight({ battle, mana: 180 });
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  // Seven towers share five cards, so the sixth and seventh repeat the first two. Their levels run
  // 1 to 5, then 1 and 2.
  const tower = [0, 2, 3, 6, 7, 11, 13].map(
    (gridIndex, i) =>
      new proto.FightTowerData({
        gridIndex,
        cardID: InitialCards[i % 5],
        towerCompound: 1 + (i % 5),
        towerID: 100 + i,
        free: true,
      }),
  );
  const enemies = [1, 2, 3, 4, 5].map(
    (enemyTableID, i) =>
      new proto.EnemyData({ enemyTableID, enemyID: 10 + i, maxHp: 100, initialPos: 60 + 150 * i }),
  );
  play(
    scene,
    { evt: BuidTower, buildTower: new proto.FightEvtBuildTower({ tower }) },
    { evt: AddEnemy, addEnemy: new proto.FightEvtAddEnmey({ enemies }) },
  );
  return scene;
}

/** What others do to each other, and to the player. */
function strike(scene: FightScene): void {
  // One group goes from player 14 to the player, the other from 18 to 33, so both an attack on the
  // own half and one among others can be seen. None of these four is out in the default ranks.
  const walkers = [14, 18].map((num, i) => ({
    evt: EnergyRelease,
    energyRelease: new proto.FightEvtEnergyRelease({
      srcMultiPvpPlayerNum: num,
      dstMultiPvpPlayerNum: i === 0 ? 1 : 33,
      enemies: [0, 1, 2].map(
        (n) =>
          new proto.EnemyData({
            enemyTableID: 2,
            enemyID: 50 + 3 * i + n,
            initialPos: 400 + 60 * n,
          }),
      ),
    }),
  }));
  const speedEnemy = { srcMultiPvpPlayerNum: 1, dstMultiPvpPlayerNum: 20, gridIdx: 6 };
  play(scene, ...walkers, {
    evt: SpeedEnemy,
    speedEnemy: new proto.FightEvtSpeedEnemy(speedEnemy),
  });
}

export default {
  "thirty-six": async () => {
    const scene = await board();
    // The 35 faces start 0.1 seconds apart, the last after 3.4, and a flash adds 0.2. Four seconds
    // let them all sit before the aim and the strikes need them.
    scene.scheduleOnce(() => {
      scene.followTargetRule({ targetRule: SelectTarget, targetNumber: 20 });
      scene.schedule(() => strike(scene), 2);
      strike(scene);
    }, 4);
  },
  "target rules": async () => {
    const scene = await board();
    scene.scheduleOnce(() => {
      scene.DTSMoudle?.onModleChoose();
      scene.dtspowerNode?.showtips(true);
    }, 0.1);
  },
  // Ranks 36 to 26 are taken by `out`, so 25 is the next place for the player to fall to.
  ranking: () => board({ ...out, 1: 25 }),
  "last winner": async () => {
    // Gives players 2 to 36 their own number as rank, which leaves player 1 as the only one
    // without a place.
    const others = Array.from({ length: 35 }, (_, i) => [i + 2, i + 2]);
    const scene = await board(Object.fromEntries(others));
    scene.scheduleOnce(() => scene.topDSTPlayersNode?.showLastWinner(), 0.1);
  },
} satisfies Samples;
