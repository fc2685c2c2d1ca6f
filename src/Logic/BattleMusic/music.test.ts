import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { ShopToggle } from "@/Logic/shop/ShopToggle";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, find, hold, run, tap, textOf } from "@/testing/stage";
import { fighterOf } from "../../../server/matches/fighters";
import { BattleMusicViewName } from "./BattleMusicViewName";
import { Decklayer_MusicItem } from "./Decklayer_MusicItem";
import { musicMessage, QV_BattleMusicStatus } from "./MusicMessage";
import { ShopBattleMusicItem } from "./ShopBattleMusicItem";

const { hero, shop } = BattleMusicViewName;

beforeAll(prepareClient);

const music = (id: number) => tab.Data.MusicTableByMusicID.getValue(id)!;

async function openDetail(id: number, isPreview: boolean, from = hero) {
  const detail = (await openPopup("prefab/BattleMusicInfoViewNode", { showAction: false }))!;
  detail.setView(music(id), isPreview, from);
  await run(0.1);
  return detail;
}

test("the list tells owned music from other, and what it adds", async () => {
  const lobby = await openLobby({ fightMusicId: 3 });
  musicMessage.setOwnMusicList([2, 3]);
  expect(musicMessage.getOwnMusicList()).toEqual([3, 2, 1]);
  lobby.navigation.onClickDeck();
  lobby.deck_script.tabs.choose(ToggleType.ToggleType_FightSkin);
  await run(0.3);
  tap(lobby.deck_script.battleMaps.battle_music.node);
  const page = find("node_battle_map_layer");
  const marks = page
    .getAllBelow(Decklayer_MusicItem)
    .map(({ icon, ...item }) => [
      icon.getItemId(),
      [item.zcyy_weiyongyou, item.zcpf_yyy, item.zcpf_zasy].findIndex(({ active }) => active),
    ]);
  const { unown, own, using } = QV_BattleMusicStatus;
  expect(marks).toEqual([
    [3, using],
    [2, own],
    [1, own],
    [4, unown],
  ]);
  expect(textOf(page)).toContain("+3%");
});

test("other music plays a part of itself, and winds back at its end", async () => {
  emptyScene();
  logIn();
  const detail = await openDetail(4, true);
  const [start = 0, end = 0] = music(4).Time;
  expect(detail.lbTip.text).toBe(`试听${end - start}秒`);
  tap(detail.tog.node);
  await run(4.5);
  expect(detail.player.position).toBeCloseTo(start + 4.5, 0);
  expect(detail.lbTip.text).toBe(`试听${end - start - 4}秒`);
  tap(detail.tog.node);
  await run(2);
  tap(detail.tog.node);
  await run(1);
  expect(detail.player.position).toBeCloseTo(start + 5.5, 0);
  await run(end - start);
  expect([detail.tog.checked, detail.player.playing, detail.player.position]).toEqual([
    false,
    false,
    start,
  ]);
});

test("owned music plays whole, and can be wound", async () => {
  emptyScene();
  logIn();
  musicMessage.setOwnMusicList([2]);
  const detail = await openDetail(2, false);
  expect([detail.lbend.text, detail.tipNode.active]).toEqual(["00:29", false]);
  tap(detail.slider.node);
  expect(detail.player.position).toBeCloseTo(14.6, 0);
  tap(detail.tog.node);
  await run(2);
  expect([detail.qv_mask.active, detail.lbstart.text]).toEqual([false, "00:16"]);
});

test("music that ends under the finger plays on from where it is wound to", async () => {
  emptyScene();
  logIn();
  musicMessage.setOwnMusicList([2]);
  const detail = await openDetail(2, false);
  tap(detail.tog.node);
  const release = hold(detail.slider.node);
  await run(music(2).Duration + 1);
  release();
  await run(2);
  expect([detail.tog.checked, detail.player.playing]).toEqual([true, true]);
  expect(detail.player.position).toBeCloseTo(16.6, 0);
});

test.each([
  ["that plays in fights", 1, hero, "btnConfirm"],
  ["that is owned", 2, hero, "btnUse"],
  ["to get", 3, hero, "btnBuy"],
  ["in the shop", 2, shop, "btnConfirm"],
] as const)("what can be done with music %s", async (_, id, from, expected) => {
  emptyScene();
  logIn();
  musicMessage.setOwnMusicList([2]);
  const detail = await openDetail(id, from === shop, from);
  const buttons = (["btnConfirm", "btnUse", "btnBuy"] as const).filter(
    (name) => detail[name].node.active,
  );
  expect(buttons).toEqual([expected]);
});

test("the way to other music leads to the shop", async () => {
  const lobby = await openLobby();
  await run(1);
  const detail = await openDetail(3, true);
  detail.onBtnBuy();
  await run(1);
  expect(lobby.pageView.currentPage?.name).toBe("ShopLayer");
  expect(openedPopup("prefab/BattleMusicInfoViewNode")).toBeNull();
});

test("a bought music leaves the shop, plays in fights and strengthens, on the real server", async () => {
  const player = await new ServerInside().logIn("listener");
  const page = (await openPopup("prefab/ShopLayer", { showAction: false }))!;
  page.getInners();
  await run(0.3);
  page.selectToggle(ShopToggle.tog3);
  const goods = () => page.musicNode.getAllBelow(ShopBattleMusicItem);
  const offered = tab.Data.MusicShopTable.length;
  expect([page.musicNode.active, goods().length]).toEqual([true, offered]);
  const before = [player.role.gold, fighterOf(player).criticalAtkUp] as const;
  const [first] = goods();
  const { MusicID, RewardCount, RechargeID } = tab.Data.MusicShopTable[0]!;
  first!.toCharge();
  await run(1);
  expect(goods()).toHaveLength(offered - 1);
  expect(player.role.gold).toBe(before[0] + RewardCount);
  expect(fighterOf(player).criticalAtkUp).toBe(before[1] + music(MusicID).CriticalAtkUp);

  musicMessage.buyMusic(RechargeID);
  await run(1);
  expect(player.role.gold).toBe(before[0] + RewardCount);

  musicMessage.req_Msg_ChangeMusicReq(MusicID);
  await run(0.3);
  expect([player.role.fightMusicId, Role.Instance.getPvpBGM()]).toEqual([MusicID, MusicID]);
  const other = tab.Data.MusicShopTable[1]!.MusicID;
  musicMessage.req_Msg_ChangeMusicReq(other);
  await run(0.3);
  expect([player.role.fightMusicId, Role.Instance.getPvpBGM()]).toEqual([MusicID, MusicID]);
});

test("the music that plays is marked though the line broke before the answer", async () => {
  const server = new ServerInside();
  const player = await server.logIn("unlucky");
  player.give([
    new proto.RewardSimpleInfo({ rewardType: tab.RewardType.RewardType_Music, rewardId: 3 }),
  ]);
  const page = (await openPopup("prefab/DeckLayer", { showAction: false }))!;
  musicMessage.setOwnMusicList([3]);
  page.tabs.choose(ToggleType.ToggleType_FightSkin);
  tap(page.battleMaps.battle_music.node);
  server.delay = 1;
  musicMessage.req_Msg_ChangeMusicReq(3);
  await run(0.1);
  server.cut();
  await run(3);
  tap("btnReconnect");
  await run(5);
  const marked = page.node.getAllBelow(Decklayer_MusicItem).filter((item) => item.zcpf_zasy.active);
  expect(marked.map(({ icon }) => icon.getItemId())).toEqual([3]);
});
