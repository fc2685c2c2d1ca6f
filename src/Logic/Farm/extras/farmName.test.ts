/*
 * Renames a farm against a server inside the test, through the free change and the paid one. Each
 * round opens the popup anew and compares four things: the name offered, the text of the button,
 * whether the popup closed by itself, and the name on the farm's view.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf, typeText } from "@/testing/stage";
import { farmManager } from "../FarmManager";

beforeAll(prepareClient);

const { CTI_Diamond } = proto.ConstItemID;

test("the first new name is free, also after keeping the old one; the next costs diamonds", async () => {
  const player = await new ServerInside().logIn("namer");
  player.role.rankData.historyMaxScore = 1000;
  farmManager.setFarmer(Role.Instance.ID);
  const farm = await openPopup("prefab/FarmViewNode");
  await run(1);
  // Spends all diamonds, so that the paid change fails at first.
  player.pay({ [CTI_Diamond]: Role.Instance.Diamond });

  const rename = async (name?: string) => {
    const popup = (await openPopup("prefab/Farm_ChangeNameNode"))!;
    await run(0.5);
    const shown = popup.r_name.text;
    if (name) typeText(popup.r_name.node, name);
    // One of the two buttons shows, depending on whether the change is free.
    const confirm = [popup.btn_free, popup.btn_cost].find(({ node }) => node.activeInTree)!;
    const price = textOf(confirm.node);
    tap(confirm.node);
    // Read before hide() below, which closes the popup in any case.
    const isClosed = popup.isClosing;
    popup.hide();
    await run(0.5);
    return [shown, price, isClosed, farm?.infoNode.lbFarmName.text];
  };
  // Confirming the old name closes the popup but leaves the free change unused, as the next rounds
  // show.
  expect(await rename()).toEqual(["孵化基地", "确 定", true, "孵化基地"]);
  // A name with a space is refused and the popup stays open.
  expect(await rename("有 空格")).toEqual(["孵化基地", "确 定", false, "孵化基地"]);
  // Of eight characters the first seven are kept.
  expect(await rename("云朵牧场一二三四")).toEqual(["孵化基地", "确 定", true, "云朵牧场一二三"]);

  const price = tab.Data.GetKeyValue_ConfigTable().FarmChangeNameCost;
  const old = "云朵牧场一二三";
  // The free change is gone and there are no diamonds: the price shows, the popup stays, the name
  // too.
  expect(await rename("月亮")).toEqual([old, String(price), false, old]);
  // Adds exactly the price, so a single charge leaves 0.
  player.add({ [CTI_Diamond]: price });
  await run(0.1);
  expect(await rename("月亮")).toEqual([old, String(price), true, "月亮"]);
  expect(Role.Instance.Diamond).toBe(0);
});
