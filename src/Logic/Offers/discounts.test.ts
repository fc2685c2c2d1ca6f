/*
 * Follows the daily discount pack from request to purchase, with the server's answers played by
 * hand. The order matters: the client has to ask first, then an answer makes the lobby's button
 * appear, and the button opens the pop-up. The same pop-up then lives through a new day and a
 * purchase.
 */
import { beforeAll, expect, test } from "vitest";
import { getServerUtcTime, openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ChannelType } from "@/Table/enums";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { runInside } from "@/testing/hosts";
import { openLobby } from "@/testing/lobby";
import { find, run, tap } from "@/testing/stage";
import { DiscountsButton } from "./DiscountsButton";

const DAY = 24 * 3600;

beforeAll(prepareClient);

const pack = (discountsNum: number): Partial<proto.Msg_GetDiscountsGiftBagInfoRsp> => ({
  overTimes: getServerUtcTime() + DAY,
  rechargeID: 5002,
  discountsNum,
});

test("in mobile QQ a pack a day is sold at a discount, and nowhere else", async () => {
  connect();
  await openLobby({ rankData: { historyMaxScore: 320 } });
  await run(1);
  // Outside the right host the client doesn't even ask, so no button can appear through an answer.
  expect(unread()).not.toContain("GetDiscountsGiftBagInfoReq");

  runInside({ qq: {} }, ChannelType.ChannelType_Shouq);
  await openLobby({ rankData: { historyMaxScore: 320 } });
  await run(1);
  sent(Ptl.GetDiscountsGiftBagInfoReq);
  const { node: button } = find("BattleLayer").getBelow(DiscountsButton)!;
  // Being in the right host isn't enough: the button stays hidden until the server has described a
  // pack.
  expect(button.active).toBe(false);
  receive(Ptl.GetDiscountsGiftBagInfoRsp, pack(300));
  expect(button.active).toBe(true);
  await button.get(DiscountsButton)!.press();
  await run(0.5);
  const popup = openedPopup("prefab/DiscountsGiftBag")!;
  expect(popup.lbl_discounts_num.text).toBe("300%");

  // The pop-up is still open when the day changes. The client must ask again, and the new answer
  // has to replace 300% with 400% in place.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay);
  sent(Ptl.GetDiscountsGiftBagInfoReq);
  receive(Ptl.GetDiscountsGiftBagInfoRsp, pack(400));
  expect(popup.lbl_discounts_num.text).toBe("400%");
  tap(popup.btn_buy);
  expect(sent(Ptl.PayStartReq).rechargeID).toBe(5002);
  receive(Ptl.ReceiveDiscountsGiftBagRewardRsp);
  expect([popup.btn_buy.active, button.active]).toEqual([false, false]);
});
