import { beforeAll, expect, test, vi } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { GetPopLayer, openedPopup } from "@/Logic/Utils/GameUtils";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { fightEnd, openFight } from "@/testing/fight";
import { drag, run, tap } from "@/testing/stage";
import { FightMsgManager } from "./FightMsgManager";
import { FightPvPRookie } from "./FightPvPRookie";
import type { FightScene } from "./FightScene";

let scene: FightScene;
let script: FightPvPRookie;
let heroes: readonly number[];

beforeAll(async () => {
  await prepareClient();
  heroes = tab.Data.GetKeyValue_ConfigTable().InitialCards;
});

async function open(guideTrunk = 0): Promise<void> {
  connect();
  const type = proto.FightType.RookiePvP;
  scene = await openFight({ type, player: { guideTrunk }, mana: 110 });
  script = scene.node.get(FightPvPRookie)!;
  script.enabled = true;
  await run(0.1);
}

const towerAt = (cell: number) => {
  const tower = scene.bottomTowerGrid[cell];
  return tower && [tower.CardId, tower.Level];
};

const commands = () => unread().filter((name) => /Build|Compound/.test(name));

test("the script says what is built where, as long as there is mana; then it is up to chance", async () => {
  await open();
  script.customBuild = [
    { gridIndex: 7, deckIndex: 4 },
    { gridIndex: 3, deckIndex: 0 },
  ];
  scene.setMana(5);
  tap("btnBuild");
  expect(commands()).toEqual([]);
  scene.setMana(110);
  for (let i = 0; i < 3; i++) tap("btnBuild");
  expect([towerAt(7), towerAt(3)]).toEqual([
    [heroes[4], 1],
    [heroes[0], 1],
  ]);
  const own = { isPlayer: true, isFree: false };
  const [first, second] = [sent(FightPtl.FightGuideBuildReq), sent(FightPtl.FightGuideBuildReq)];
  expect(first).toMatchObject({ ...own, gridIndex: 7, deckIndex: 4 });
  expect(second).toMatchObject({ ...own, gridIndex: 3, deckIndex: 0, cmdID: first.cmdID + 1 });
  expect(commands()).toEqual(["FightBuildReq"]);
});

test("the script says what comes of a merge", async () => {
  await open();
  script.autoBuildTower = [0, 1, 2].map((gridIndex) => ({ gridIndex, deckIndex: 2 }));
  script.checkAutoBuildTower();
  expect(sent(FightPtl.FightGuideBuildReq).isFree).toBe(true);
  expect(scene.currentMana).toBe(110);
  script.customCompound = [3];
  const [from, to] = scene.bottomGridNode.children;
  await drag(from!, to!.toWorld().x - from!.toWorld().x, 0);
  expect([towerAt(0), towerAt(1)]).toEqual([null, [heroes[3], 2]]);
  const cells = { srcGridIndex: 0, dstGridIndex: 1 };
  expect(sent(FightPtl.FightGuideCompoundReq)).toMatchObject({ ...cells, deckIndex: 3 });
});

test("the opponent builds what the script says, each tower dearer than the last", async () => {
  await open();
  const session = FightMsgManager.Instance;
  session.OtherMana = 25;
  script.StartBuildNpcTower(
    [7, 1].map((gridIndex) => ({ gridIndex, deckIndex: 0 })),
    1,
  );
  await run(3);
  expect(sent(FightPtl.FightGuideBuildReq)).toMatchObject({ isPlayer: false, gridIndex: 7 });
  expect(commands()).toEqual([]);
  session.OtherMana = 21;
  await run(1);
  expect(sent(FightPtl.FightGuideBuildReq)).toMatchObject({ isPlayer: false, gridIndex: 1 });
});

const hasHero = () => GetPopLayer("prefab/GetNewCard") !== null;

/** Up to what follows the result. */
async function end(isWin: boolean, step: number): Promise<void> {
  if (isWin) receive(Ptl.GuideSetStepRsp, { guideStepID: step, isTrunk: true });
  scene.fightEnd(fightEnd({ isWin, isSurrender: true }));
  await run(1.5);
  tap("yes");
  await run(0.5);
}

test("the first victory brings a hero, and then the next fight", async () => {
  await open(0);
  await end(true, 100);
  expect(hasHero()).toBe(true);
  tap("btn_exit_uplv");
  await run(0.5);
  expect(sent(Ptl.StartMatchFightReq).type).toBe(proto.FightType.RookiePvP);
});

test("a hasty second tap, on the result or the hero, presents nobody again", async () => {
  await open(0);
  receive(Ptl.GuideSetStepRsp, { guideStepID: 100, isTrunk: true });
  scene.fightEnd(fightEnd({ isWin: true, isSurrender: true }));
  await run(1.5);
  const setView = vi.spyOn(GetNewCard.prototype, "setView");
  tap("yes");
  tap("yes");
  await run(1);
  tap("btn_exit_uplv");
  // The pop-up has gone, and the result lies bare.
  openedPopup("prefab/NewFightEnd")?.onClickConfirm();
  await run(0.5);
  expect(setView).toHaveBeenCalledTimes(1);
  expect(unread().filter((name) => name === "StartMatchFightReq")).toHaveLength(1);
});

test("the second one leads to the lobby, as a defeat does, which brings nobody", async () => {
  await open(100);
  await end(true, 200);
  expect(hasHero()).toBe(true);
  tap("btn_exit_uplv");
  await run(0.5);
  expect(runningScene()?.name).toBe("MainScene");

  await open(0);
  await end(false, 0);
  expect(runningScene()?.name).toBe("MainScene");
  expect(hasHero()).toBe(false);
});

test("a hero whom a change of scenes takes away leads nowhere", async () => {
  await open(0);
  await end(true, 100);
  await loadScene("MainScene");
  await run(1);
  expect(unread()).not.toContain("StartMatchFightReq");
});

test("the end waits as long as the script says, then the result comes", async () => {
  await open();
  script.SetFightEndDelay(1.5);
  scene.fightEnd(fightEnd({ isWin: true, isSurrender: true }));
  await run(1.4);
  expect(GetPopLayer("prefab/NewFightEnd")).toBeNull();
  await run(0.3);
  expect(GetPopLayer("prefab/NewFightEnd")).not.toBeNull();
});

test("nobody is offered to give up", async () => {
  await open();
  await run(10);
  expect(scene.btnSurrender?.active).toBe(false);
});
