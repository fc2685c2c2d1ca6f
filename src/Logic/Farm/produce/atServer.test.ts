/*
 * Takes an egg through its whole course against the test server: laid in nest 2, sped up with
 * items, then finished for diamonds. The popups send real requests, and the pauses between the
 * steps leave time for the answers.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { farmManager } from "../FarmManager";
import { FarmOwnerSpeedUpItem } from "./FarmOwnerSpeedUpItem";

beforeAll(prepareClient);

test("an egg is laid, hurried with items, and finished for the price that shows", async () => {
  const server = new ServerInside();
  const player = await server.logIn("farmer");
  // The score is set on both sides, the server's role and the client's, so that the egg isn't
  // locked for either.
  for (const { rankData } of [player.role, Role.Instance.RoleData]) rankData.historyMaxScore = 1000;
  player.add({ [proto.ConstItemID.CTI_Farm_JiaSu_30]: 4 });
  const me = Role.Instance.ID;
  farmManager.setFarmer(me);
  farmManager.askForOwnFarm();
  await run(0.5);

  const chooser = (await openPopup("prefab/FarmProduceViewNode"))!;
  chooser.setInfo(2);
  await run(0.5);
  // The items start at product 1, so this is product 3.
  tap(chooser.items[2]!.node);
  chooser.onConfirm();
  await run(0.5);

  const popup = (await openPopup("prefab/FarmOwnerSpeedUpViewNode"))!;
  popup.setView(2);
  await run(0.5);
  const item = popup.node.getAllBelow(FarmOwnerSpeedUpItem)[2]!;
  item.onUse();
  await run(0.5);
  // One of the four is used, and the other three are offered together.
  expect(item.lbUseAmount.text).toBe("x3");
  item.onUseMany();
  await run(0.5);
  // The clock runs on during the test, so just the start of the time is compared.
  expect([item.lbAmount.text, popup.lbTime.text]).toEqual(["0", expect.stringMatching(/^1小时59/)]);

  const { Diamond } = Role.Instance;
  // Noted before paying, since the price and the diamonds both change with it.
  const price = popup.costDiamond;
  await popup.onFinish();
  await run(0.5);
  tap("btnOk");
  await run(0.5);
  const { Protected } = proto.FarmProductInfo.FarmProductState;
  expect(farmManager.getFarmSlot(me, 2)?.info?.state).toBe(Protected);
  // Exactly the price that was shown is gone, and the popup has closed.
  expect([Role.Instance.Diamond, popup.valid]).toEqual([Diamond - price, false]);
});
