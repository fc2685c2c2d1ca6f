/*
 * Checks the rules behind the pets without opening a screen: steps, upgrade cost, red dot and
 * damage. The first test follows one pet on ServerInside from not owned to its top level, each
 * part building on the state left by the one before. The second replaces the table rows, so that
 * its sums don't depend on the real ones.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { run } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { PetDetailViewNode_Step, shopMainManager } from "../ShopMainManager";

const { CTI_PetFood } = proto.ConstItemID;

beforeAll(prepareClient);

const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.PetRed_New);

test("a first pet fights at once, grows with its food, and calls only for what is new", async () => {
  const player = await new ServerInside().logIn("keeper");
  const [pet] = tab.Data.PetTable;
  const { ID } = pet!;
  const step = () => shopMainManager.getPetStep(pet!);
  expect([step(), isRed()]).toEqual([PetDetailViewNode_Step.unkown, false]);
  player.add({ [ID]: 1 });
  await run(0.2);
  expect([step(), isRed()]).toEqual([PetDetailViewNode_Step.using, true]);
  // Once seen, the pet is marked only if it can grow, and there is no food yet.
  shopMainManager.setCache(ID);
  expect(isRed()).toBe(false);

  const item = Role.Instance.RoleItemAtrr.getItemByStaticID(ID)!;
  const cost = shopMainManager.getPetUpgradeCost(pet!);
  player.add({ [CTI_PetFood]: cost });
  await run(0.2);
  expect(isRed()).toBe(true);
  // Sent twice with food for one level, so the pet must end at 2 and the food must be gone.
  for (let i = 0; i < 2; i++) shopMainManager.req_Msg_PetLevelUpReq(item.id);
  await run(0.2);
  expect(Role.Instance.RoleItemAtrr.getCardLevel(ID)).toBe(2);
  expect([isRed(), player.item(CTI_PetFood)]).toEqual([false, undefined]);
  expect(shopMainManager.getAllPetDamageValue()).toBe(2 * pet!.LevelDamageUpPercent);

  player.item(ID)!.level = tab.Data.PetLevelTable.length;
  player.updateItems(player.item(ID)!);
  player.add({ [CTI_PetFood]: 9999 });
  await run(0.2);
  // The level after the top has no row, so the cost is 0, and even plenty of food leaves the dot
  // off.
  expect([shopMainManager.getPetUpgradeCost(pet!), isRed()]).toEqual([0, false]);
});

test("all pets add to the damage by their levels", () => {
  useRows({
    PetTable: [
      { ID: 1001, LevelDamageUpPercent: 2 },
      { ID: 1002, LevelDamageUpPercent: 5 },
    ],
    ItemTable: [{ ID: 1001 }, { ID: 1002 }],
  });
  logIn({ items: [{ staticId: 1001, level: 3 }] });
  // Level 3 times 2 percent gives 6; pet 1002 isn't owned and adds nothing.
  expect(shopMainManager.getAllPetDamageValue()).toBe(6);
  expect(shopMainManager.getUnownPets().map(({ ID }) => ID)).toEqual([1002]);
});
