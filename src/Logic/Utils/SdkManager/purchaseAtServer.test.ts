/*
 * Runs one purchase from order to goods against a server that the test starts itself, and judges
 * it by the growth of the player's diamonds alone.
 */
import { expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { startServer, waitFor } from "@/testing/server";
import { walkIn } from "@/testing/wayIn";
import { SdkManager } from "../SdkManager";

test("at the local server a purchase brings the goods without a payment", async () => {
  await startServer();
  await prepareClient();
  await walkIn("buyer");
  const before = Role.Instance.Diamond;
  const { RechargeGoodsType_ShopDiamond } = tab.RechargeGoodsType;
  const pack = tab.Data.RechargeTable.find(
    (row) => row.GoodsType === RechargeGoodsType_ShopDiamond,
  )!;
  SdkManager.Instance.sendPayStartMsg(pack.ID);
  // The order returns nothing to await, so the balance itself has to show when the goods have
  // come.
  await waitFor(() => Role.Instance.Diamond > before);
  // The first of each pack counts double.
  expect(Role.Instance.Diamond - before).toBe(2 * 10 * pack.Price);
});
