/*
 * Opens the server picker on two made-up gateways and checks both the wording and the placing of
 * what each row says about the player's role.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { getClientUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/testing/client";
import { emptyScene, run } from "@/testing/stage";
import { type Gateway, LoginData } from "./LoginData";
import { LoginSelectServerItem } from "./LoginSelectServerItem";

beforeAll(prepareClient);

test("a server tells who the player is there and since when, one beside the other", async () => {
  emptyScene();
  const common = { Channel: 0, url: "", name: "1服", tag: 2, lv: 100, role_name: "不爱吃香菜的猫" };
  // Seconds since the last visit. -40 lies in the future and has to read as 0. 45,296 is 12 hours,
  // 34 minutes and 56 seconds, so about three seconds may pass before the text would change.
  const ages = [-40, 45_296];
  LoginData.Instance.gatewayAddrs = ages.map(
    (age, i): Gateway => ({ ...common, SvcGroup: 2 - i, time: getClientUtcTime() - age }),
  );
  await openPopup("prefab/LoginSelectServerViewNode");
  await run(0.5);
  const rows = runningScene()!.getAllBelow(LoginSelectServerItem);
  expect(rows.map(({ lbtime }) => lbtime.text)).toEqual(["(0秒前登陆)", "(12小时34分前登陆)"]);
  for (const { lbroleName, lblv, lbtime } of rows) {
    // World boxes share one coordinate system, although the labels have different parents.
    const [name, level, time] = [lbroleName, lblv, lbtime].map(({ node }) => node.worldBox());
    expect(name!.x + name!.width).toBeLessThan(level!.x);
    expect(level!.x + level!.width).toBeLessThan(time!.x);
  }
});
