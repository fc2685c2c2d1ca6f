/*
 * Drives the skin page as a player would and checks what it shows and what it requests. open()
 * feeds in the server's answers for a player in the snow and opens the page, choose() taps an item
 * on the tab where it belongs, and changes() reads off the requests made. Time is run on between
 * steps, so that the page can open, rebuild its list and close.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { run, tap, textOf } from "@/testing/stage";
import { farmManager } from "../FarmManager";
import { SkinItem } from "./FarmSkinItem";
import type { FarmSkinViewNode } from "./FarmSkinViewNode";

const [MEADOW, BEACH, SNOW, AUTUMN] = [24, 25, 26, 28] as const;
const [DEFAULT, POND, EYE] = [60, 61, 62] as const;

let me = "";

beforeAll(prepareClient);
beforeEach(async () => {
  me = await newFarmer();
  farmManager.setFarmer(me);
});

/** The player wears the snow, and has the beach and the sprites of the pond besides. */
async function open(skins: readonly number[] = [BEACH, SNOW]): Promise<FarmSkinViewNode> {
  receiveFarm(me, { skinID: SNOW });
  receive(Ptl.GetFarmSkinInfoRsp, { skinList: skins.map((id) => new proto.FarmSkinInfo({ id })) });
  const skinList = [new proto.FarmProductSkinInfo({ id: POND })];
  receive(Ptl.GetFarmProductSkinInfoRsp, { skinList });
  const view = await openPopup("prefab/FarmSkinViewNode");
  await run(0.5);
  return view!;
}

const cells = (view: FarmSkinViewNode) => view.content.getAllBelow(SkinItem);
const cellOf = (view: FarmSkinViewNode, id: number) =>
  cells(view).find(({ item }) => item.getItemId() === id)!;

async function choose(view: FarmSkinViewNode, id: number): Promise<void> {
  // Sprite skins have the ids from 60 on here: 62 is looked for on the sprite page, 28 on that of
  // the farm.
  const page = id >= DEFAULT ? view.togProductSkin : view.togSkin;
  if (!page.checked) tap(page.node);
  await run(0.1);
  // Looked up only now, since a change of tab has replaced the cells.
  tap(cellOf(view, id).node);
  await run(0.1);
}

/** The changes that were asked for. */
function changes(): number[] {
  const names = unread();
  return [
    ...(names.includes("FarmSkinChangeReq") ? [sent(Ptl.FarmSkinChangeReq).id] : []),
    ...(names.includes("FarmProductSkinChangeReq") ? [sent(Ptl.FarmProductSkinChangeReq).id] : []),
  ];
}

test("what is chosen at the end is worn, if the player has it", async () => {
  // Pairs of what is tapped in turn and what is then requested. 25, 26, 26 ends on the worn snow
  // and asks for nothing; 28 and 62 aren't the player's; 25 with 62 leaves just 25.
  for (const [chosen, worn] of [
    [[BEACH], [BEACH]],
    [
      [MEADOW, POND],
      [MEADOW, POND],
    ],
    [[BEACH, SNOW, SNOW], []],
    [[AUTUMN, EYE], []],
    [[BEACH, EYE], [BEACH]],
  ]) {
    const view = await open();
    for (const id of chosen!) await choose(view, id);
    expect(changes()).toEqual([]);
    tap("close");
    // The page is closing already: this second call mustn't ask again.
    view.hide();
    expect(changes(), `${chosen}`).toEqual(worn);
    await run(0.5);
  }
});

test("the farm shows as it would look, and says so if that is to be had first", async () => {
  const view = await open();
  const marked = () =>
    cells(view)
      .filter(({ toggle }) => toggle.checked)
      .map(({ item }) => item.getItemId());
  const shown = () => [marked(), view.lbyulan.active, view.productionNode.active];
  expect(shown()).toEqual([[SNOW], false, false]);
  await choose(view, AUTUMN);
  expect(shown()).toEqual([[AUTUMN], true, false]);
  expect(view.bg.landscape.data?.path).toBe("spine/farm/skin/autumn");
  await choose(view, EYE);
  expect(shown()).toEqual([[EYE], true, true]);
  // The ground is that of autumn, chosen on the other tab before: the farm selection has survived
  // the change.
  expect(view.nc_caodi.picture?.path).toBe("farm/farmSkin/ground_28");
  expect(view.sprites.data?.path).toBe("spine/farm/sprite/eye_many");
  // They jump, and nothing closes.
  tap(view.sprites.node);
  await choose(view, DEFAULT);
  expect(shown()).toEqual([[DEFAULT], false, true]);
  tap(view.togSkin.node);
  expect(shown()).toEqual([[AUTUMN], true, false]);
});

test("each skin tells what it brings, and the list what all together do", async () => {
  const view = await open();
  const bonusOf = (id: number) => tab.Data.FarmSkinTableByID.getValue(id)!.ProductionAddition;
  // The bonuses of all skins the player has are added up, not just that of the worn one.
  expect(view.lbBonus.text).toBe(`精灵产量提升${bonusOf(BEACH) + bonusOf(SNOW)}%`);
  const told = [MEADOW, BEACH, AUTUMN].map((id) => textOf(cellOf(view, id).node).split("\n"));
  expect(told.map((texts) => texts.slice(1))).toEqual([
    ["永久", "无"],
    ["永久", `产量提升${bonusOf(BEACH)}%`],
    ["永久", `产量提升${bonusOf(AUTUMN)}%`, "获取"],
  ]);
  tap(view.togProductSkin.node);
  expect(view.lbBonus.text).toBe("");
  view.hide();
  await run(0.5);
  // With no skins listed the bonus is 0, and the line stays empty.
  expect((await open([])).lbBonus.text).toBe("");
});

test("the way to the market wears what was chosen before", async () => {
  await openPopup("prefab/FarmViewNode");
  const view = await open();
  await choose(view, BEACH);
  // The button of autumn leads away without choosing autumn, so 25 is still what is asked for.
  tap(cellOf(view, AUTUMN).btnGet.node);
  expect([view.isClosing, changes()]).toEqual([true, [BEACH]]);
  await run(0.5);
  expect(openedPopup("prefab/FarmBlackMarketViewNode")).not.toBeNull();
});

test("another picture behind the snow is there at once", async () => {
  const farm = (await openPopup("prefab/FarmViewNode"))!;
  const view = await open();
  const before = farm.bg.chosen.picture;
  // The skin stays the snow, so hide() has no change to request; its refresh message is what
  // brings the new picture to the farm.
  view.bg.onClickChange();
  view.hide();
  await run(0.1);
  expect(farm.bg.chosen.picture).not.toBe(before);
});

test("nothing is for sale before the list of what the player has", async () => {
  receiveFarm(me, { skinID: BEACH });
  const view = (await openPopup("prefab/FarmSkinViewNode"))!;
  await run(0.5);
  const forSale = () => cells(view).filter(({ btnGet }) => btnGet.node.active).length;
  // Until the list has come, nothing is offered and the worn skin doesn't count as lacking.
  expect([forSale(), view.lbyulan.active]).toEqual([0, false]);
  receive(Ptl.GetFarmSkinInfoRsp, { skinList: [new proto.FarmSkinInfo({ id: BEACH })] });
  // Two cells have no button: 25 from the list, and 24, which counts as the player's without being
  // listed.
  expect([forSale(), view.lbyulan.active]).toEqual([cells(view).length - 2, false]);
});
