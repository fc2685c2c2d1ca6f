/*
 * Sets up example scenes of the shop's goods, one for each way of paying and most states of a
 * cell. A helper logs a player in and lays the cells out in three columns, and each entry fills
 * its cell by the same calls as the shop would use. The offer of a battle map is built by its own
 * part below the gold.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import type { Offer, SP_cardNode } from "./SP_cardNode";
import { spCardNode } from "./SP_cardNode.part";
import { spCardNodeShopMap } from "./SP_cardNode_shopMap.part";

const { RewardType_ItemType, RewardType_BoxType, RewardType_BoxGroupType } = tab.RewardType;

const goods = (rewardId: number, rewardCount: number, rewardType = RewardType_ItemType) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });

/**
 * -1 says that the goods are in no table of the shop, so the face comes from the reward itself and
 * no price in yuan shows.
 */
const price = (itemId: number, itemCount: number): Offer => ({
  cost: new proto.ItemSimpleInfo({ itemId, itemCount }),
  cash: -1,
});

function grid(scene: Node, fill: readonly ((cell: SP_cardNode, index: number) => void)[]): void {
  // With 300 diamonds a price of 200 can be paid and one of 400 shows in the bad colour.
  logIn({ diamond: 300, items: [{ staticId: 12000, count: 9, level: 1 }] });
  for (const [i, show] of fill.entries()) {
    // Three in a row, then down: cell 4 is in column 1 of row 1, at x 122 + 198 = 320 and y 980 -
    // 296 = 684.
    const place = { x: 122 + 198 * (i % 3), y: 980 - 296 * Math.floor(i / 3) };
    show(spCardNode(scene, place), i);
  }
}

export default {
  "daily specials": (scene: Node) =>
    grid(scene, [
      (cell, i) => {
        // Set before the filling, or the free slot would have 0 left and show as sold.
        cell.setLeftTimesSimple(1);
        cell.initItem(i, goods(2, 20), { cash: -1, isFreeSlot: true });
      },
      (cell, i) => cell.initItem(i, goods(1, 1000), price(2, 20)),
      (cell, i) => cell.initItem(i, goods(1, 1, RewardType_BoxGroupType), price(2, 120)),
      (cell, i) => cell.initCard(i, goods(12000, 10), 1, price(2, 100)),
      (cell, i) => cell.initCard(i, goods(14040, 1), 1, price(2, 400)),
      (cell, i) => cell.initCard(i, goods(14040, 1), 1, { locked: true, unlockGrade: 5 }),
      (cell, i) => cell.initCard(i, goods(13000, 4), 0, price(2, 200)),
      (cell, i) => {
        cell.initItem(i, goods(1, 1000), price(2, 20));
        // Turns the priced goods into sold ones after they were filled.
        cell.setLeftTimes(0);
      },
      (cell) => cell.unlockView(3),
    ]),
  "for money": (scene: Node) =>
    grid(scene, [
      ...[6, 30, 68, 128, 328, 648].map((cash) => (cell: SP_cardNode, i: number) => {
        // The first four of the six packs carry the double tag.
        cell.setDiamondIsFirstRecharge(i < 4);
        // The count follows the price: 6 yuan show 60, 648 show 6480.
        cell.initItem(i, goods(2, 10 * cash), { cash, isDiamondPack: true });
      }),
      (cell) => {
        cell.initItem(0, goods(6, 1, RewardType_BoxType), { cash: 6 });
        // After the filling, which would clear the mark that the limit sets; 3 of 100 leaves it on
        // sale.
        cell.showLimitBuyTimes(3, 100);
      },
      (cell) => {
        cell.initItem(1, goods(14, 10), { cash: 30 });
        cell.showBuyTimes(2, 3, false);
      },
      (cell) => {
        cell.initCard(2, goods(13040, 16), 3, { cash: 30 });
        cell.showBuyTimes(3, 3, false);
      },
    ]),
  "gold and a battle map": (scene: Node) => {
    // Each diamond buys 50 gold, so the packs hold 1000, 5000 and 20000. The `cash` of 0 stands
    // after the spread to replace its -1 and so picks the table of gold packs.
    grid(
      scene,
      [20, 100, 400].map(
        (diamonds) => (cell) =>
          cell.initItem(cell.node.parent!.children.length - 2, goods(1, 50 * diamonds), {
            ...price(2, diamonds),
            cash: 0,
          }),
      ),
    );
    spCardNodeShopMap(scene, { x: 320, y: 600 }).setView(2);
  },
} satisfies Samples;
