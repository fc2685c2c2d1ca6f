/*
 * Opens the deck page with one pet and checks the banners on its hero and pet tabs: their values,
 * and how the tip opens and closes.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { prepareClient } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { run, tap, textOf } from "@/testing/stage";
import { CriticalAtkNode, ValueType } from "./CriticalAtkNode";
import { ToggleType } from "./DeckTabs";

beforeAll(prepareClient);

const [PET, SKIN] = [1001, 30001];

test("banners tell what the collection does for all heroes, and explain it on request", async () => {
  const lobby = await openLobby({ items: [{ staticId: PET, level: 3 }] });
  const page = lobby.deck_script;
  lobby.navigation.onClickDeck();
  await run(1);
  const bannerOf = (type: ValueType) =>
    page.node.getAllBelow(CriticalAtkNode).find(({ valueType }) => valueType === type)!;
  const cards = bannerOf(ValueType.CriticalAtk);
  // NaN if the text has another form, which makes the comparison below fail.
  const percent = () => Number(/^全体暴击伤害\+([\d.]+)%$/.exec(cards.lbValue.text)?.[1]);
  const before = percent();
  tap(cards.node);
  expect(textOf(cards.tip)).toContain("暴击时产生的伤害加成");
  // The touch itself hides the tip before the click arrives, so this click must not open it again.
  tap(cards.node);
  expect(cards.tip.active).toBe(false);
  tap(cards.node);
  // A new skin raises the value by one and also closes the open tip.
  Role.Instance.updateCardSkin(SKIN, 0);
  expect([percent(), cards.tip.active]).toEqual([before + 1, false]);

  page.tabs.choose(ToggleType.ToggleType_Pet);
  await run(0.2);
  expect(bannerOf(ValueType.Damage).lbValue.text).toBe("全体伤害+0.12%");
});
