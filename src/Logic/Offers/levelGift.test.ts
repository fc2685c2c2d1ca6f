/*
 * Follows the gift that a hero brings at certain levels, from the level-up in the card's details
 * to the purchase. The player and the items live in a ServerInside, and the client's copy is read
 * through Role. One test goes through opening, hiding and buying, one checks that the reward can
 * pay for the next level, and one buys after a reconnect.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { HeroDiscountGift } from "./HeroDiscountGift";

const GOLDEN = 14130;

beforeAll(prepareClient);

test("a golden hero's gift opens with its level, waits behind its button, and is sold once", async () => {
  const player = await new ServerInside().logIn("grower");
  player.add({ [GOLDEN]: 50, 1: 100_000 });
  await run(0.5);
  const hero = Role.Instance.RoleItemAtrr.getItemByStaticID(GOLDEN)!;
  const detail = (await openPopup("prefab/CardDetail", { showAction: false }))!;
  detail.setCardData(hero.id, CardNodeState.CARD_NODE_STATE_IN_TEAM);
  await run(0.5);
  // At its first level the hero hasn't reached the gift's condition, so the button that leads to
  // it is hidden.
  expect(detail.heroDiscount.active).toBe(false);

  // Looked up anew at each call: once the pop-up has closed, this gives undefined and no stale
  // component.
  const offer = () => GetPopLayer("prefab/HeroDiscountGift")?.get(HeroDiscountGift);
  tap("btn_uplv");
  await run(6);
  offer()!.hide();
  await run(0.5);
  detail.onExitUpLv();
  await run(0.5);
  expect([offer(), detail.heroDiscount.active]).toEqual([undefined, true]);
  // As the summons open it.
  detail.setCardData(hero.id, CardNodeState.CARD_NODE_STATE_UNOWN);
  expect(detail.heroDiscount.active).toBe(true);

  tap(detail.heroDiscount);
  await run(0.5);
  const before = Role.Instance.Gold;
  // No time passes between the two taps or before the hiding, so the second tap comes before any
  // answer. The gold must still rise by one gift's 5000, and the reward must show without the
  // offer's pop-up.
  tap(offer()!.btn_buy);
  tap(offer()!.btn_buy);
  offer()!.hide();
  await run(6);
  expect(Role.Instance.Gold).toBe(before + 5000);
  expect(GetPopLayer("prefab/PullCardResult")).not.toBeNull();
  // The next one waits for its own level.
  expect(detail.heroDiscount.active).toBe(false);
});

test("what the gift brings counts for the next level at once", async () => {
  const player = await new ServerInside().logIn("spender");
  // With 3000 instead of 100,000 the first level can be paid but not the second, which is why the
  // button is gone after one level-up.
  player.add({ [GOLDEN]: 50, 1: 3000 });
  await run(0.5);
  const detail = (await openPopup("prefab/CardDetail", { showAction: false }))!;
  const hero = Role.Instance.RoleItemAtrr.getItemByStaticID(GOLDEN)!;
  detail.setCardData(hero.id, CardNodeState.CARD_NODE_STATE_IN_TEAM);
  tap("btn_uplv");
  await run(6);
  const { btn_uplv } = detail.node_bottom;
  expect(btn_uplv.node.active).toBe(false);
  tap(GetPopLayer("prefab/HeroDiscountGift")!.get(HeroDiscountGift)!.btn_buy);
  await run(1);
  // No second level-up is made: it is enough that the button returns while the details stay open.
  expect(btn_uplv.node.active).toBe(true);
});

test("what is bought after a lost connection is stamped", async () => {
  const server = new ServerInside();
  const player = await server.logIn("returner");
  player.add({ [GOLDEN]: 1 });
  // The level is set on the server's item, and updateItems has to pass it on before the client's
  // card is read below.
  player.item(GOLDEN)!.level = 2;
  player.updateItems(player.item(GOLDEN)!);
  await run(0.5);
  const offer = (await openPopup("prefab/HeroDiscountGift"))!;
  // The pop-up gets the card as it was before the cut. The purchase comes after the reconnect and
  // must still reach this open pop-up.
  offer.initData(Role.Instance.RoleItemAtrr.getItemByStaticID(GOLDEN)!);
  server.cut();
  await run(0.5);
  tap("btnReconnect");
  await run(1);
  tap(offer.btn_buy);
  await run(1);
  expect([offer.btn_buy.active, offer.spr_already_receive.active]).toEqual([false, true]);
});
