import { beforeAll, expect, test } from "vitest";
import type { HostButton } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { ChannelType } from "@/Table/enums";
import { prepareClient } from "@/testing/client";
import { runInside } from "@/testing/hosts";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap } from "@/testing/stage";
import { GameClubItemNode } from "./ClubItemNode";

beforeAll(prepareClient);

const isRed = (type: RedDotType) => ReddotManager.getInstance().GetRedDotVisible(type);

test("a visit to the page at WeChat counts once a day, and each reward comes once", async () => {
  let visit = () => {};
  const shown: string[] = [];
  const button: HostButton = {
    show: () => shown.push("show"),
    hide: () => shown.push("hide"),
    destroy: () => shown.push("destroy"),
    onTap: (listener) => {
      visit = listener;
    },
  };
  const system = { platform: "ios", screenHeight: 800, windowWidth: 320, windowHeight: 568 };
  const wx = { getSystemInfoSync: () => system, createGameClubButton: () => button };
  runInside({ wx }, ChannelType.ChannelType_WechatGame);
  await new ServerInside().logIn("visitor");
  const page = (await openPopup("prefab/GameClubViewNode", { showAction: false }))!;
  page.setView();
  await run(0.5);
  expect([page.daily.btnGet.active, page.daily.lbprogress.text]).toEqual([false, "0/1"]);
  expect(isRed(RedDotType.GameClub_Red)).toBe(true);

  visit();
  visit();
  await run(0.5);
  const before = Role.Instance.Diamond;
  tap(page.daily.btnGet);
  tap(page.daily.btnGet);
  await run(0.5);
  expect([Role.Instance.Diamond, page.daily.spr_already_received.active]).toEqual([
    before + 10,
    true,
  ]);
  expect(shown).toEqual(["show", "hide"]);
  const rows = page.scrollView.node.getAllBelow(GameClubItemNode);
  expect(rows.map(({ lbprogress }) => lbprogress.text).slice(0, 2)).toEqual(["1/1", "1/3"]);
  const count = rows.length;
  rows[0]!.onClickBtn();
  await run(0.5);
  expect(page.scrollView.node.getAllBelow(GameClubItemNode)[0]!.lbprogress.text).toBe("1/3");
  expect(count).toBeGreaterThan(1);
  // The player is called into a fight.
  emptyScene();
  expect(shown.at(-1)).toBe("destroy");
});
