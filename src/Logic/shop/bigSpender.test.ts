/*
 * Follows one player through the gift for big spenders: nothing is offered at first, a large
 * payment brings a notice, the notice leads to the shop, and buying there lowers the number left.
 * It runs against the server inside the test, so the total spent comes from a payment and isn't
 * set by hand.
 */
import { beforeAll, expect, test } from "vitest";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { openShopPage } from "@/testing/shop";
import { run, tap } from "@/testing/stage";
import { shenhaoMrg } from "./ShenHaoManager";
import { shenhaoTipPop } from "./shenhaoTipPop";

beforeAll(prepareClient);

test("who has spent enough is told of a gift, finds it in the shop, and buys it as often as it says", async () => {
  await new ServerInside().logIn("spender");
  const { shenhaoGift: cell } = await openShopPage();
  expect([cell.node.active, shenhaoMrg.getTotalRecharge()]).toEqual([false, 0]);

  // Takes the first diamond offer in the table that costs 100 or more, enough to bring the notice
  // up.
  const dearest = tab.Data.RechargeTable.find(
    ({ GoodsType, Price }) =>
      GoodsType === tab.RechargeGoodsType.RechargeGoodsType_ShopDiamond && Price >= 100,
  );
  SdkManager.Instance.sendPayStartMsg(dearest!.ID);
  await run(4);
  const notice = GetPopLayer("prefab/shenhaoTipPop")!.get(shenhaoTipPop)!;
  notice.onJumpShop();
  await run(1.5);
  // The jump has closed the notice and the gift's cell is now visible.
  expect([GetPopLayer("prefab/shenhaoTipPop"), cell.node.active]).toEqual([null, true]);

  const { BuyTimes } = shenhaoMrg.getRechargeData()!;
  // Left and total are equal before the first purchase. With 3 allowed, the label goes from 3/3 to
  // 2/3.
  expect(cell.lbtimes.text).toBe(`购买次数：${BuyTimes}/${BuyTimes}`);
  tap(cell.buyButton.node);
  await run(1);
  expect(cell.lbtimes.text).toBe(`购买次数：${BuyTimes - 1}/${BuyTimes}`);
});
