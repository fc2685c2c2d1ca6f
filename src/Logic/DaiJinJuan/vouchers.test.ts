/*
 * Tests the voucher shop and the two purchase windows against a client without a real server:
 * messages are handed in with receive, and those sent are read with unread. Each test starts from
 * an empty scene with its own player, opens a popup, works it through its own methods and compares
 * texts, nodes and open popups.
 */
import { beforeAll, expect, test } from "vitest";
import { DaiJinJuanID, Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { DaiJinJuan } from "./DaiJinJuan";

beforeAll(prepareClient);

const DAY = 86400;

/**
 * Looked up anew on each call, so a test sees the packs as they are at that moment.
 */
const packs = () => openedPopup("prefab/DaiJinJuanView")!.list.getAllBelow(DaiJinJuan);
const withBonus = () => packs().map(({ zhekouNode }) => zhekouNode.active);

test("the bonus of first purchases goes when its time is over", async () => {
  emptyScene();
  logIn();
  connect();
  await openPopup("prefab/DaiJinJuanView");
  await run();
  const { VoucherTableBonusDuration } = tab.Data.GetKeyValue_ConfigTable();
  // Beginning exactly one whole duration ago, the bonus would end right now.
  const begin = getServerUtcTime() - VoucherTableBonusDuration * DAY;
  // The 15 seconds added are what is left of the bonus. Even so little is told as one day.
  receive(Ptl.VoucherInfoRsp, { bonusBeginTS: begin + 15 });
  expect([withBonus(), packs()[0]?.leftTime.text]).toEqual([[true, true, true, true], "1天"]);
  // 21 seconds are more than the 15 that were left.
  await run(21);
  expect(withBonus()).toEqual([false, false, false, false]);
});

test("with too few vouchers the way goes to their shop", async () => {
  emptyScene();
  connect();
  logIn({ items: [{ staticId: DaiJinJuanID, count: 70 }] });
  const purchase = (await openPopup("prefab/GiftBatBay"))!;
  purchase.setView(1001, 2, 0, 2, 60);
  // The slider's far end asks for more than 70 vouchers can pay.
  purchase.onSlide(1);
  purchase.onClickBuy();
  await run(0.5);
  // Agreeing to the question closes the purchase and opens the shop in its place.
  tap("btnOk");
  await run(0.5);
  expect(openedPopup("prefab/GiftBatBay")).toBeNull();
  expect(openedPopup("prefab/DaiJinJuanView")).not.toBeNull();
});

test("an item pays, too: then the opener sells, and vouchers aren't offered", async () => {
  emptyScene();
  connect();
  logIn({
    items: [
      { staticId: DaiJinJuanID, count: 70 },
      { staticId: 65, count: 12 },
    ],
  });
  const purchase = (await openPopup("prefab/GiftBatBay"))!;
  const sold: number[] = [];
  // Item 65 pays here: 12 of it, at 5 each, are enough for two, and 2 remain.
  purchase.setView(0, 2, 0, 5, 1, tab.RewardType.RewardType_ItemType, 65, 5);
  purchase.setBuyCallBack((count) => sold.push(count));
  expect([purchase.curTotal.text, purchase.moreVouchers.active]).toEqual(["12", false]);
  purchase.onSlide(1);
  purchase.onClickBuy();
  expect([sold, openedPopup("prefab/GiftBatBay")]).toEqual([[2], null]);
});

test("no more than a hundred of a box are sold, and never fewer than none", async () => {
  emptyScene();
  connect();
  logIn({ items: [{ staticId: DaiJinJuanID, count: 130 }] });
  const purchase = (await openPopup("prefab/GiftBatBuyBox"))!;
  const most = () => {
    purchase.onSlide(1);
    return purchase.curUsedCnt.text;
  };
  purchase.setView(8001, 2, 0, 6, 97);
  expect([most(), purchase.awardNode.children.length]).toEqual(["2", 4]);
  await purchase.buyDaijinjuan();
  // The vouchers come while the shop is open, as they would after a purchase there.
  Role.Instance.RoleItemAtrr.getItemByStaticID(DaiJinJuanID)!.count = 600;
  openedPopup("prefab/DaiJinJuanView")!.hide();
  await run(0.5);
  // 97 leave three up to the hundred, and the 600 vouchers pay for just these.
  expect([most(), purchase.curTotal.text]).toEqual(["3", "600"]);

  // Figures beyond both limits: 104 is over the hundred already, and the result stays at 0 instead
  // of going below.
  purchase.setView(8001, -4, 0, 6, 104);
  purchase.onClickDesc();
  purchase.onClickBuy();
  // The shop's own request is the only one, so buying none has sent nothing.
  expect([most(), unread()]).toEqual(["0", ["VoucherInfoReq"]]);
});
