/*
 * Checks the tables in two ways: the real document has to pass, and small documents made by hand
 * have to give exactly the faults that they contain. Called without arguments, tableDocument
 * builds the real tables; called with a list of row families, it builds a document from those
 * alone. One test also reads the client's sources, to compare the names used there with the keys
 * in the tables.
 */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { CardType, RewardType } from "@/Table/enums";
import { type Rows, tableDocument } from ".";
import { faults } from "./faults";

test("the rows have no faults", () => {
  expect(faults(tableDocument())).toEqual([]);
});

test("each hero has something to say to newcomers", () => {
  const heroes = tableDocument().CardTable!.filter(({ Type }) => Type === CardType.CardType_Hero);
  // Compares names instead of a count, so that a failure tells which heroes are concerned.
  expect(heroes.filter(({ Tips }) => Tips === "").map(({ Name }) => Name)).toEqual([]);
});

test("the notices and sounds that the client asks for by name exist", () => {
  const { TipsTable, SoundTable } = tableDocument();
  const known = new Set([...TipsTable!, ...SoundTable!].map(({ Key }) => Key));
  // The path is relative to the working directory, so the tests have to run from the folder that
  // holds src.
  const files = readdirSync("src", { recursive: true, encoding: "utf8" });
  const unknown = files
    .filter((file) => file.endsWith(".ts") && !file.endsWith(".test.ts"))
    .flatMap((file) => {
      // Each match carries the whole call first and the captured key second: the key is looked up,
      // the call is reported with its file.
      const calls = readFileSync(join("src", file), "utf8").matchAll(NAMED);
      return [...calls].filter(([, key]) => !known.has(key)).map(([call]) => `${file}: ${call}`);
    });
  expect(unknown).toEqual([]);
});

/**
 * Sees only keys written as a literal in double quotes right after the bracket; a key from a
 * variable goes unchecked. It may stand below its test, which runs after the module has loaded.
 */
const NAMED = /\b(?:ShowTips|PlaySound|PlayNonoverlap)\(\s*"(\w+)"/g;

/**
 * These have to stand above the cases, which are evaluated while the module loads.
 */
const { RewardType_ItemType, RewardType_RoleExp, RewardType_Title } = RewardType;

test.each<[string, Rows, string[]]>([
  [
    "two families give the same key",
    { ItemTable: [{ ID: 1 }, { ID: 2 }, { ID: 1 }] },
    ["ItemTable, row 1, ID: given twice"],
  ],
  [
    "a column names a row that doesn't exist",
    { CardTable: [{ ID: 7, SpineID: 3, SkinID: [0, 4] }], SpineTable: [{ ID: 2 }] },
    [
      "CardTable, row 7, SkinID: no row 4 in SkinTable",
      "CardTable, row 7, SpineID: no row 3 in SpineTable",
    ],
  ],
  [
    "a reward names a thing that doesn't exist",
    {
      ItemTable: [{ ID: 1 }],
      GroutStepTable: [
        { Step: 1, RewardType: RewardType_ItemType, RewardID: 1, RewardCount: 5 },
        { Step: 2, RewardType: RewardType_Title, RewardID: 1, RewardCount: 1 },
        { Step: 3, RewardType: RewardType_RoleExp, RewardID: 4, RewardCount: 1 },
      ],
    },
    ["GroutStepTable, row 2, RewardID: no row 1 in TitleTable"],
  ],
  [
    "a reward without a count, in a table without keys",
    {
      ItemTable: [{ ID: 1 }],
      BoundPhone: [
        {
          RewardTypebound: [RewardType_ItemType, RewardType_ItemType],
          RewardIDArrbound: [1, 1],
          RewardCountArrbound: [10],
        },
      ],
    },
    [
      "BoundPhone, row 1, RewardCountArrbound and RewardIDArrbound and RewardTypebound: not equally long",
    ],
  ],
])("finds the fault when %s", (_, rows, expected) => {
  // The order of the faults counts as well: SkinID comes before SpineID. The 0 in SkinID gives no
  // fault, nor does the ID of a RoleExp reward.
  expect(faults(tableDocument([rows]))).toEqual(expected);
});

test("a row in the document has every column", () => {
  const document = tableDocument([
    { FlyKnifeTable: [{ ID: 1, Step: [3] }] },
    { TipsTable: { Hello: "你好" } },
  ]);
  // Only what is listed here is compared. Columns that a row leaves out are filled in, notices
  // turn into rows of Key and Value, and a table that nobody gives is null.
  expect(document).toMatchObject({
    FlyKnifeTable: [
      { ID: 1, Step: [3], KnifeIcon: "", ShieldIcon: "", CircleBack: 0, CircleRandom: 0 },
    ],
    TipsTable: [{ Key: "Hello", Value: "你好" }],
    CardTable: null,
  });
});
