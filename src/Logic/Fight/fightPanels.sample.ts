/*
 * Opens sample fights and the panels that can lie over them. `duel` builds a scene from a row of
 * the `DelegateRobot` table, and every sample starts with a new one. Most then ask a tower, a
 * portrait or the scene itself for its panel, while the others only change what the scene shows.
 */
import type { Samples } from "@/dev/samples";
import type { FightScene } from "@/Logic/Fight/FightScene";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { fighter, openFight } from "@/testing/fight";

/* What lies over a fight: cards told about, and who plays or looks on. */

const LORD = 20001;

/** With a deck that the server plays, and a tower of each of its cards. */
async function duel(row = 0, isWatched = false): Promise<FightScene> {
  // A missing table or row leaves the deck empty and falls back to `LORD`, so the scene opens
  // without towers.
  const { CardID = [], LordID = LORD } = tab.Data.DelegateRobot?.[row] ?? {};
  const card = (staticId: number) => new proto.FightCardData({ staticId, level: 3 });
  const my = fighter({ deckData: CardID.map(card), lordData: card(LordID) });
  const scene = await openFight({ my, mana: 180, isWatched });
  scene.setSurrenderVisible(!isWatched);
  scene.resetWave(new proto.FightEvtNewWave({ waveNum: 12, countdown: 34, bossId: 101 }));
  // Cards fill the cells from 5 on, and the third argument grows with the place: the first card
  // gets cell 5 and 1, the third cell 7 and 3.
  for (const [cell, id] of CardID.entries()) scene.buildTower(cell + 5, id, 1 + cell, true);
  return scene;
}

/**
 * Gives back a function, so no scene is built before the sample is run. `cell` counts on the
 * board, not in the deck.
 */
const towerOf = (row: number, cell: number) => async () => {
  const scene = await duel(row);
  const tower = scene.bottomTowerGrid[cell];
  if (tower) scene.showCommonCardInfo(tower);
};

export default {
  tower: towerOf(0, 5),
  "tower with many attributes": towerOf(6, 6),
  "weakened tower": async () => {
    const scene = await duel(6);
    // Cell 6 holds the deck's second card, as `duel` starts at cell 5.
    const tower = scene.bottomTowerGrid[6];
    if (!tower) return;
    const buffID = tab.CardExtraAttrType.CardExtraAttrType_CommonLevelDamageDown;
    tower.AddBuff(new proto.SingleBuffData({ buffID, buffValue: 30 }));
    scene.showCommonCardInfo(tower);
  },
  "own card": async () => (await duel()).bottomPortraits[3]?.onClickSelfCardInfo(),
  "own lord": async () => (await duel()).bottomMaster.onClickSelfCardInfo(),
  "opponent's card": async () => {
    // Without a fourth portrait both values fall back to 0.
    const { cardId: cardID = 0, index: idx = 0 } = (await duel()).topPortraits[3] ?? {};
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyExpandEnemyCardInfo, { cardID, idx });
  },
  "can be delegated": () => duel(),
  delegated: async () => (await duel()).setDeletegateOPStatus(proto.DeletegateOP.Activate),
  watching: () => duel(0, true),
  watched: async () => {
    const { lookFight_WatchingNode, lookFight_WatchingNumber } = await duel();
    if (lookFight_WatchingNode) lookFight_WatchingNode.active = true;
    if (lookFight_WatchingNumber) lookFight_WatchingNumber.text = 12;
  },
} satisfies Samples;
