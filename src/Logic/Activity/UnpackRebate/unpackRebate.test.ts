/*
 * Checks what the pickers remember between two lists of cards and how often a choice is sent. The
 * first test uses a bare connection and looks at the requests themselves. The second runs against
 * a server inside the test and follows two free picks, from the opening of the picker to its
 * closing after the last reward.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { UnpackRebateCard } from "@/Logic/SummonCard/UnpackRebateCard";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap } from "@/testing/stage";
import { addFreePicks } from "../../../../server/players/freePicks";
import type { CardPicker } from "./CardPicker";
import { checkPushSelectCardBySelf } from "./checkPushSelectCardBySelf";

const PICKER = "prefab/UnpackRebateSelectCardLayer";
/** All golden. */
const CARDS = [14092, 14130, 14040, 14170, 20005];

beforeAll(prepareClient);

/**
 * Only cards that are visible count, because hidden ones may remain from a longer list.
 */
const cardsOf = (picker: CardPicker) =>
  picker.node.getAllBelow(UnpackRebateCard).filter(({ node }) => node.activeInTree);

const marksOf = (picker: CardPicker) =>
  cardsOf(picker).map(({ node_select_bg }) => node_select_bg.active);

test("a choice that is no longer on offer is forgotten, and so are cards of a longer list", async () => {
  emptyScene();
  connect();
  logIn();
  const picker = (await openPopup("prefab/SelfSelectCardLayer", { showAction: false }))!;
  picker.initCustomizedData(CARDS, 3, "box");
  await run(0.1);
  tap(cardsOf(picker)[1]!.node);
  // The tapped card was 14130, and the new list starts at 14040, so the choice is dropped. Three
  // marks, all false, also show that no card of the longer list is still visible.
  picker.initCustomizedData(CARDS.slice(2), 3, "box");
  expect(marksOf(picker)).toEqual([false, false, false]);
  picker.onClickConfirm();
  // Without a choice, confirming sends nothing and leaves the picker open.
  expect([unread(), picker.isClosing]).toEqual([[], false]);

  tap(cardsOf(picker)[0]!.node);
  // Comes after `initCustomizedData`, which sets the type back to `common`. The callback reads the
  // type only on confirming, so the request carries `weekly`, which is 1.
  picker.selectType(proto.Msg_OptionalBoxOptCardReq.OptionalBoxType.weekly);
  picker.onClickConfirm();
  expect(sent(Ptl.OptionalBoxOptCardReq)).toMatchObject({ id: "box", cardId: 14040, type: 1 });
  expect(picker.isClosing).toBe(true);
});

test("free golden cards are chosen one after the other, each press once", async () => {
  const player = await new ServerInside().logIn("picker");
  // No free picks yet, so the check returns without opening anything.
  await checkPushSelectCardBySelf();
  expect(openedPopup(PICKER) === null).toBe(true);

  addFreePicks(player, 2);
  await run(0.5);
  checkPushSelectCardBySelf();
  await run(1);
  const picker = openedPopup(PICKER)!;
  // Nothing is chosen yet, so this press must not use up a pick.
  picker.onClickConfirm();
  const owned = player.role.items.length;
  tap(cardsOf(picker)[2]!.node);
  for (let i = 0; i < 2; i++) picker.onClickConfirm();
  await run(1);
  // Whatever lies beyond the earlier number of items is new.
  const [card] = player.role.items.slice(owned);
  // Two presses brought one card; a second request would have used the other pick and made it two.
  expect(card?.count).toBe(1);

  // The card is still chosen for the next one.
  openedPopup("prefab/GetOneItem")!.onclose();
  await run(1);
  // One pick is left, so closing the reward filled the picker again, and the card at index 2 kept
  // its mark.
  expect(marksOf(picker).indexOf(true)).toBe(2);
  picker.onClickConfirm();
  await run(1);
  // The same card was confirmed without another tap, so the player now owns two of it.
  expect(Role.Instance.RoleItemAtrr.getItemCount(card!.staticId)).toBe(2);
  openedPopup("prefab/GetOneItem")!.onclose();
  await run(1);
  // With no pick left, closing the reward closes the picker as well.
  expect(openedPopup(PICKER) === null).toBe(true);
});
