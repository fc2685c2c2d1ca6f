/*
 * Plays the client against a server in the same process, to see that open screens catch up after a
 * reconnect. Each test opens or picks a screen, lets `miss` change the server's player while the
 * line is down, and then reads the same screen again. All tests share one server and one player,
 * so changes made by one test remain for those after it.
 */
import { beforeAll, expect, test } from "vitest";
import { Skeleton } from "@/engine";
import { ShopBattleMusicItem } from "@/Logic/BattleMusic/ShopBattleMusicItem";
import { CoreUpgradeListItem } from "@/Logic/CollectCore/CoreUpgradeListItem";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { ShopPetNodeItemScript } from "@/Logic/shop/pet/ShopPetNodeItemScript";
import { ShopToggle } from "@/Logic/shop/ShopToggle";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import type { Player } from "../../../../server/players/Player";

/* What the player has done shows after a lost line, though no answer has told of it. */

const LUNA = 11010;
/**
 * Has a row in `CoreTable`, which the test of the cores needs.
 */
const GOLDEN = 14010;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  await prepareClient();
  server = new ServerInside();
  player = await enterLobby(server, "unlucky", 1200);
});

/**
 * The order matters: with the line cut first, no push can tell the client of the change. The first
 * wait lets the client notice the loss and offer the button, the second lets it log in again and
 * redraw.
 */
async function miss(change: () => void): Promise<void> {
  server.cut();
  await run(0.5);
  change();
  tap("btnReconnect");
  await run(3);
}

test("goods that were paid for aren't offered any more, and a first pet fights", async () => {
  const shop = (await openPopup("prefab/ShopLayer", { showAction: false }))!;
  shop.getInners();
  await run(0.5);
  shop.selectToggle(ShopToggle.tog3);
  await run(0.5);
  const pet = tab.Data.PetTable.find(({ GetWay }) => GetWay === tab.PetGetWay.PetGetWay_Shop)!;
  // Counted anew at each call, as the list may be rebuilt after the reconnect.
  const music = () => shop.musicNode.getAllBelow(ShopBattleMusicItem).length;
  const offered = music();
  await miss(() => {
    player.add({ [pet.ID]: 1 });
    const { RewardType_Music: rewardType } = tab.RewardType;
    const { MusicID: rewardId } = tab.Data.MusicShopTable[0]!;
    player.give([new proto.RewardSimpleInfo({ rewardType, rewardId })]);
  });
  // The text means "owned": the pet keeps its place in the shop but is marked, while the music
  // leaves the list.
  expect(textOf(shop.tog3Node.getBelow(ShopPetNodeItemScript)!.node)).toContain("已拥有");
  expect(music()).toBe(offered - 1);
  // Read from the server's player, not from a screen.
  expect(player.role.petUUId).toBe(player.item(pet.ID)?.id);
  shop.node.destroy();
});

test("emotes stand in their new places, and cores show their levels", async () => {
  const page = (await openPopup("prefab/DeckLayer", { showAction: false }))!;
  page.tabs.choose(ToggleType.ToggleType_FightSkin);
  tap(page.battleMaps.battle_Emotion.node);
  await run(0.5);
  const { slots } = page.battleMaps.emotions;
  // The slots are picked up before the cut and must stay in use, but their skeletons are looked up
  // at each call.
  const shown = () => slots.map(({ idle }) => idle.getBelow(Skeleton)?.data);
  const [first, second] = shown();
  await miss(() => {
    const { emotions } = player.role;
    // Both arguments are read before `splice` removes anything, so [1, 2, 3] becomes [2, 1, 3].
    emotions.splice(0, 2, emotions[1]!, emotions[0]!);
  });
  expect(shown().slice(0, 2)).toEqual([second, first]);

  page.tabs.choose(ToggleType.ToggleType_Recommend);
  await run(0.5);
  // Found before the line is cut, so this very row has to show the change.
  const row = page.node.getAllBelow(CoreUpgradeListItem).find((it) => it.qv_cardID === GOLDEN)!;
  const core = tab.Data.CoreTable.find(({ CardID }) => CardID === GOLDEN)!;
  await miss(() => {
    player.add({ [GOLDEN]: 1, [core.ID]: 1 });
    // The core is changed directly on the server, so no request or answer is involved. Its level
    // of 2 is what the slot must show below.
    Object.assign(player.item(core.ID)!, { active: true, level: 2 });
    player.item(GOLDEN)!.level = 12;
  });
  expect(textOf(row.slots[0]!.node)).toContain("2级");
  page.node.destroy();
});

test("the home page shows the head that was chosen", async () => {
  // The sprite is taken before the cut: the page has to change its picture, not merely build a new
  // one.
  const { spr_player_head } = BattleLayer.instance!.player;
  await miss(() => {
    player.role.indexCard = LUNA;
  });
  expect(spr_player_head.picture?.path).toBe(tab.Data.ItemTableByID.getValue(LUNA)!.Icon);
});
