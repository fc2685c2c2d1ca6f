/*
 * Runs the voucher popups against a server inside the test, from the button in the main scene to
 * the balance after a purchase. The first test follows a new player through the introduction, the
 * shop and two purchases of one pack; the second spends vouchers on several purchases of one
 * offer.
 */
import { beforeAll, expect, test } from "vitest";
import { DaiJinJuanID, Role } from "@/Logic/Common/account/Role";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap } from "@/testing/stage";
import { DaiJinJuan } from "./DaiJinJuan";
import { voucherButton } from "./voucherButton.part";

beforeAll(prepareClient);

const vouchers = () => Role.Instance.RoleItemAtrr.getItemCount(DaiJinJuanID);

const packs = () => openedPopup("prefab/DaiJinJuanView")!.list.getAllBelow(DaiJinJuan);
/**
 * One entry per pack, in the order of the list.
 */
const withBonus = () => packs().map(({ zhekouNode }) => zhekouNode.active);

test("the introduction leads to the shop, until the player has seen both today", async () => {
  await new ServerInside().logIn("newcomer");
  voucherButton(emptyScene("MainScene"), { x: 320, y: 100 });
  await run();
  tap("vouchers");
  await run(0.5);
  const introduction = openedPopup("prefab/DaiJinJuanPreviewLayer")!;
  // Ticks "not today". The tap on "go" then opens the shop, and seeing both keeps the introduction
  // away further down.
  tap(introduction.todayToggle.node);
  tap("go");
  await run(0.5);
  expect(openedPopup("prefab/DaiJinJuanPreviewLayer")).toBeNull();

  expect(withBonus()).toEqual([true, true, true, true]);
  const buy = async () => {
    // The price label sits on the buy button, so its parent is what has to be tapped.
    tap(packs()[0]!.price.node.parent!);
    await run(1);
    openedPopup("prefab/GetOneItem")!.hide();
    await run(0.5);
    return vouchers();
  };
  const [{ AwardCnt, Bonus }] = tab.Data.VoucherTable as [tab.VoucherTable];
  // The first purchase brings the bonus, the second one doesn't, hence 2 × `AwardCnt` + `Bonus` in
  // the end.
  expect(await buy()).toBe(AwardCnt + Bonus);
  expect(withBonus()).toEqual([false, true, true, true]);
  expect(openedPopup("prefab/DaiJinJuanView")!.vocherCnt.text).toBe(`${AwardCnt + Bonus}`);
  expect(await buy()).toBe(2 * AwardCnt + Bonus);

  openedPopup("prefab/DaiJinJuanView")!.hide();
  await run(0.5);
  tap("vouchers");
  await run(0.5);
  expect(openedPopup("prefab/DaiJinJuanPreviewLayer")).toBeNull();
  expect(packs()).toHaveLength(4);
});

test("vouchers pay for several of a thing in one go", async () => {
  const player = await new ServerInside().logIn("saver");
  player.add({ [DaiJinJuanID]: 500 });
  await run(0.2);
  const [pack] = tab.Data.RechargeTable.filter(({ ID }) => ID === 1001);
  const purchase = (await openPopup("prefab/GiftBatBay"))!;
  // Up to 8 purchases with none made yet, each bringing 60 diamonds.
  purchase.setView(pack!.ID, 8, 0, proto.ConstItemID.CTI_Diamond, 60);
  await run(0.3);
  // With 500 vouchers the count starts at 1, so two taps make 3. At 60 vouchers each that costs
  // 180.
  tap("addBtn");
  tap("addBtn");
  const shown = [purchase.curUsedCnt, purchase.totalPrice, purchase.item.ItemsCn];
  expect(shown.map(({ text }) => text)).toEqual(["3", "180", "x180"]);
  const before = Role.Instance.Diamond;
  tap("buy");
  await run(0.5);
  // Confirms the voucher payment: 500 − 180 leaves 320. With the first purchase doubled, 120 + 60
  // + 60 = 240 diamonds arrive.
  tap("btnOk");
  await run(0.5);
  // The first counts double.
  expect([vouchers(), Role.Instance.Diamond]).toEqual([320, before + 4 * 60]);
  expect(openedPopup("prefab/GiftBatBay")).toBeNull();
});
