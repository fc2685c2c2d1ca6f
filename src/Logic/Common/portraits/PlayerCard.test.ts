/*
 * Checks the card face that stands for a hero or for a player's head, drawn for a player whose
 * hero wears a skin. The tests cover which skin is shown, what sets a head apart from a card,
 * which taps count, and the hint for cards the player lacks.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { playerCard } from "@/kit";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import type { PlayerCard } from "./PlayerCard";

const HERO = 11010;
const SKIN = 30001;

beforeAll(prepareClient);

let face: PlayerCard;
beforeEach(() => {
  logIn({ items: [{ staticId: HERO, skinId: SKIN }] });
  face = playerCard(emptyScene(), { x: 320, y: 500 });
});

test("a card wears the skin that is given, or the player's own unless it is to wear none", async () => {
  const worn = async () => {
    // The picture is there only after the stage has run.
    await run();
    return face.spr_portrait.picture?.path;
  };
  face.initSkinCardData(HERO, SKIN, 1, false);
  expect(await worn()).toBe(`card/${SKIN}`);
  face.initSkinCardData(HERO, 0, 1, false);
  expect(await worn()).toBe(`card/${HERO}`);
  // Skin 0 means no skin to `initSkinCardData`, but to `initSkinData` it means the one the player
  // has put on.
  face.initSkinData(HERO, 0, 1, false);
  expect(await worn()).toBe(`card/${SKIN}`);
  // Of another card's skin nothing is left.
  face.initSkinCardData(HERO, SKIN, 1, false);
  face.initData(13040, 1, false);
  expect(await worn()).toBe("card/13040");
});

test("a head has a frame of its own, but no level, and hears no taps", async () => {
  let taps = 0;
  face.setCallback(() => taps++);
  face.initData(HERO, 3, false, true, 0, 301);
  await run();
  tap(face.node);
  expect([face.spr_frame.picture?.path, face.node_card_level.active]).toEqual([
    tab.Data.ItemTableByID.getValue(301)?.Icon,
    false,
  ]);
  face.initData(HERO, 3, false);
  await run();
  tap(face.node);
  expect([face.spr_frame.picture?.path, face.node_card_level.active]).toEqual([
    "quality/white/frame",
    true,
  ]);
  face.setCanTouch(false);
  tap(face.node);
  // Of three taps only the second counts: the first hits a head, the third a card that can't be
  // touched.
  expect(taps).toBe(1);
});

test("a card that the player lacks says where it can be won", () => {
  const hint = (cardId: number, owned: boolean) => {
    face.initData(cardId, 1, false);
    face.setRecommendDeckState(owned);
    return face.node_card_level.active && face.lbl_lv.text;
  };
  // The last card is lacking too, but has no grade from which it can be won, so there is nothing
  // to say.
  expect([hint(14090, false), hint(14090, true), hint(HERO, false)]).toEqual([
    "竞技场6",
    false,
    false,
  ]);
});
