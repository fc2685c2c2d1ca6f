import type { Samples } from "@/dev/samples";
import { addNode, Skeleton } from "@/engine";
import { label } from "@/kit";
import { CreateSpine } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { openFight, play } from "@/testing/fight";

const { BuidTower, AddEnemy, NewWave } = proto.FightEvtNum;

/** Both halves in the middle of a fight. */
async function board(): Promise<void> {
  const scene = await openFight({ mana: 180, player: { rankData: { score: 500 } } });
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  const standing = [0, 1, 2, 3, 5, 7, 8, 11, 13];
  const towers = [0, 1].flatMap((playerTag) =>
    standing.map(
      (gridIndex, i) =>
        new proto.FightTowerData({
          playerTag,
          gridIndex,
          cardID: InitialCards[(i + playerTag) % 5],
          towerCompound: 1 + (i % 4),
          towerID: 100 * (playerTag + 1) + i,
          free: true,
        }),
    ),
  );
  const enemies = [0, 1].flatMap((playerTag) =>
    [1, 2, 3, 4, 5, 6].map(
      (enemyTableID, i) =>
        new proto.EnemyData({
          playerTag,
          enemyTableID,
          enemyID: 100 * (playerTag + 1) + i,
          maxHp: 100,
          mana: 10,
          initialPos: 60 + 150 * i,
        }),
    ),
  );
  play(
    scene,
    { evt: BuidTower, buildTower: new proto.FightEvtBuildTower({ tower: towers }) },
    { evt: AddEnemy, addEnemy: new proto.FightEvtAddEnmey({ enemies }) },
    {
      evt: NewWave,
      newWave: new proto.FightEvtNewWave({ waveNum: 3, countdown: 34, bossId: 101 }),
    },
  );
}

/** All effects of the board at once, over and over, each with its number. */
export default {
  board,
  effects: async (scene) => {
    const figures = (tab.Data.SpineTable ?? []).filter(({ Url }) => Url.startsWith("spine/fight/"));
    const small = figures.filter(({ Url }) => !/begin|players|shockwave|fire/.test(Url));
    for (const [i, { ID, Url }] of small.entries()) {
      const cell = addNode(scene, { x: 70 + (i % 5) * 125, y: 1060 - Math.floor(i / 5) * 130 });
      label(cell, { text: Url.slice(12), y: -56, fontSize: 16 });
      const figure = await CreateSpine(ID);
      cell.addChild(figure.node);
      figure.play(figure.has("idle") ? "idle" : "synthetise_0", true);
    }
  },
  players: (scene) => {
    const figure = addNode(scene, { x: 320, y: 568 }).add(Skeleton);
    figure.setData("spine/fight/players");
    figure.play("idle", true);
  },
} satisfies Samples;
