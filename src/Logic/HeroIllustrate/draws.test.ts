import { beforeAll, expect, test } from "vitest";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { heroGiftOf } from "../../../server/players/heroGifts";
import type { HeroDrawWindow } from "./HeroDrawWindow";
import { heroIllustrateManager } from "./HeroIllustrateManager";

const { HeroGiftType_Skynet, HeroGiftType_EnergyBox } = tab.HeroGiftType;

beforeAll(prepareClient);

/** By its button, under which a new hero may still be presented. */
async function closeReward(): Promise<void> {
  openedPopup("prefab/GetOneItem")!.onclose();
  await run(1.5);
}

test.each([
  {
    path: "prefab/HeroSkynetViewNode",
    type: HeroGiftType_Skynet,
    ids: () => tab.Data.HeroGiftSkynetActiveTable.map(({ ID }) => ID),
  },
  {
    path: "prefab/HeroGiftEnergyBoxViewNode",
    type: HeroGiftType_EnergyBox,
    ids: () => tab.Data.HeroGiftEnergyBoxTable.map(({ ID }) => ID).reverse(),
  },
] as const)(
  "$path: the light ends at what was drawn; the last draw ends the gift",
  async (gift) => {
    const { path, type, ids } = gift;
    const server = new ServerInside();
    const player = await enterLobby(server, `drawer${type}`, 400);
    const window = (await openPopup(path, { showAction: false })) as HeroDrawWindow;
    await run(0.5);
    tap(window.btnCharge);
    await run(1);
    // All but two are taken, each of which brings a new hero, and the last day has come.
    const kept = heroGiftOf(player, type)!;
    kept.taken.push(...ids().slice(2));
    Object.assign(kept, { startTimestamp: kept.startTimestamp - 13 * 86_400 });
    heroIllustrateManager.req_Msg_HeroGiftInfoReq();
    await run(0.5);
    expect(window.lbcount.text).toBe("可激活次数：2");

    const lit: number[] = [];
    for (const event of [
      LOCAL_MESSAGE.LocalMsg_HeroGift_SkyNetAni,
      LOCAL_MESSAGE.LocalMsg_GeroGift_EnergyBox_Select,
    ] as const)
      Net.listenLoaclMessage(event, (place) => lit.push(place), window);
    const drawn: number[] = [];
    for (const id of [Ptl.HeroGiftSkynetRewardRsp, Ptl.HeroGiftEnergyBoxRewardRsp] as const)
      Net.listen(id, (answer) => drawn.push(answer.rewardId), window);

    for (const left of [1, 0]) {
      lit.length = 0;
      window.onClick();
      await run(0.2);
      expect(window.lbcount.text).toBe(`可激活次数：${left}`);
      await run(4);
      const last = drawn.at(-1)!;
      const place =
        type === HeroGiftType_Skynet
          ? last
          : tab.Data.HeroGiftEnergyBoxTable.find(({ ID }) => ID === last)!.Quality;
      expect(lit.at(-1)).toBe(place);
      if (type === HeroGiftType_Skynet) expect(lit).toHaveLength(1 + left);
      await closeReward();
      expect(openedPopup(path) !== null).toBe(left > 0);
    }
    expect(new Set(drawn)).toEqual(new Set(ids().slice(0, 2)));
    expect(heroIllustrateManager.isBuy(type)).toBe(false);
  },
);
