/*
 * Opens the handbook on made-up rows, and checks how enemies are split between the tabs and that a
 * hidden list doesn't lose its scroll position.
 */
import { beforeAll, expect, test } from "vitest";
import { Toggle } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { EnemyType } from "@/Table/enums";
import { prepareClient } from "@/testing/client";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";

beforeAll(prepareClient);

test("only bosses stand under bosses; a list keeps its place while the other one shows", async () => {
  const { EnemyType_Normal, EnemyType_Elite, EnemyType_Boss, EnemyType_RaidBoss } = EnemyType;
  const kinds = [EnemyType_RaidBoss, EnemyType_Boss, EnemyType_Normal, EnemyType_Elite];
  // The first four rows have one kind each, and 20 more bosses make the list long enough to
  // scroll.
  useRows({
    EnemyOnlyShowTable: [...kinds, ...Array(20).fill(EnemyType_Boss)].map((EnemyTypes, i) => ({
      ID: i + 1,
      EnemyTypes,
      Name1: `name ${i}`,
      Name2: EnemyTypes === EnemyType_Boss ? `trait ${i}` : "never shown",
    })),
  });
  emptyScene();
  const { bossList, enemyList, node } = (await openPopup("prefab/EnemyInfo"))!;
  await run(0.5);
  // Row 0 is a raid boss and missing here: the list begins with row 1, then goes on with row 4.
  expect(textOf(bossList.node)).toMatch(/^name 1\ntrait 1\nname 4\n/);
  expect(enemyList.node.active).toBe(false);
  bossList.ScrollToCell(9, 0);

  const [bosses, enemies] = node.getAllBelow(Toggle);
  tap(enemies!.node);
  // The exact match also proves that Name2 stays out of ordinary cells.
  expect(textOf(enemyList.node)).toBe("name 0\nname 2\nname 3");
  tap(bosses!.node);
  await run();
  // Cell 9 is still in view and cell 0 is not, as before the switch.
  expect([enemyList.node.active, bossList.IsCellVisible(9), bossList.IsCellVisible(0)]).toEqual([
    false,
    true,
    false,
  ]);
});
