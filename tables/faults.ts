/*
 * Checks a document of tables against the schema and returns a line of text for each fault, or an
 * empty list. Each row is checked for a repeated key, for values of the wrong type, for ids that
 * name no row, and for rewards whose columns don't fit together. The schema leads the way, so
 * tables and columns it doesn't list are passed over.
 */
import { columnOf } from "@/Table/columns";
import { RewardType } from "@/Table/enums";
import { schema } from "@/Table/schema";
import type { TableDocument } from ".";

/** Everything that is wrong with the rows. */
export function faults(document: TableDocument): string[] {
  const found: string[] = [];
  const isMissing = rowsMissingIn(document);
  for (const [table, { key, columns }] of Object.entries(schema)) {
    const rewards = rewardsAmong(Object.keys(columns));
    const seen = new Set<unknown>();
    for (const [index, row] of (document[table] ?? []).entries()) {
      const report = (column: string, fault: string) =>
        found.push(`${table}, row ${key ? row[key] : index + 1}, ${column}: ${fault}`);

      // Looks before adding, so the first row with a key passes and each later one is reported.
      if (key && seen.has(row[key])) report(key, "given twice");
      if (key) seen.add(row[key]);

      for (const [column, kind] of Object.entries(columns)) {
        const { empty, refersTo } = columnOf(kind);
        // A column left out is undefined and is reported here as well, unless its empty value is
        // undefined too.
        if (typeof row[column] !== typeof empty) report(column, `not a ${typeof empty}`);
        for (const id of asList(row[column])) {
          if (isMissing(id, refersTo)) report(column, `no row ${id} in ${refersTo}`);
        }
      }

      for (const { ids, kinds, all } of rewards) {
        const lengths = new Set(all.map((column) => asList(row[column]).length));
        // Two ids beside one count give the lengths 2 and 1, so a reward would lack its count.
        if (lengths.size > 1) report(all.join(" and "), "not equally long");
        for (const [i, id] of asList(row[ids]).entries()) {
          // The kind at the same position decides which table the id belongs to. Without a kind,
          // or with one that names no rows, `source` is undefined and nothing is reported.
          const source = kinds && rewardTables.get(asList(row[kinds])[i]);
          if (isMissing(id, source)) report(ids, `no row ${id} in ${source}`);
        }
      }
    }
  }
  return found;
}

/**
 * Makes 5 into [5] and leaves [5, 6] as it is, so single values and lists take the same path.
 */
const asList = (value: unknown): readonly unknown[] => [value].flat();

/** Tells whether an id names a row that doesn't exist. An empty text, 0 and less name none. */
function rowsMissingIn(document: TableDocument) {
  // Collected once, before the rows are checked, so a row may refer to one that comes later.
  const keysOf = new Map(
    Object.entries(schema).map(([table, { key }]) => [
      table,
      new Set(key ? document[table]?.map((row) => row[key]) : []),
    ]),
  );
  // Written as "not 0 or less" because a text id turns into NaN, which must still be looked up.
  return (id: unknown, table: string | undefined): boolean =>
    table !== undefined && id !== "" && !(Number(id) <= 0) && !keysOf.get(table)?.has(id);
}

/** Where the things are listed that a reward gives. Rewards of other kinds name no row. */
const rewardTables = new Map<unknown, string>([
  [RewardType.RewardType_ItemType, "ItemTable"],
  [RewardType.RewardType_BoxGroupType, "RankBoxTable"],
  [RewardType.RewardType_BoxType, "BoxTable"],
  [RewardType.RewardType_BagSpeedUp, "BagSpeedUpTable"],
  [RewardType.RewardType_BattleMap, "BattleMapTable"],
  [RewardType.RewardType_Emotion, "EmojiTable"],
  [RewardType.RewardType_DoubleScoreBuff, "DoubleScoreTable"],
  [RewardType.RewardType_Farm_JiaSu, "FarmAccelerateTable"],
  [RewardType.RewardType_Farm_Skin, "FarmSkinTable"],
  [RewardType.RewardType_FarmProductSkin, "FarmSpriteSkinTable"],
  [RewardType.RewardType_CoreBoxType, "CoreBoxTable"],
  [RewardType.RewardType_Title, "TitleTable"],
  [RewardType.RewardType_Music, "MusicTable"],
  [RewardType.RewardType_AvatarFrame, "ItemTable"],
]);

/**
 * Rewards are columns side by side, told by their names: RewardTypeArr, RewardIDArr and
 * RewardCountArr hold the kind, the id and the count of each reward.
 */
function rewardsAmong(columns: readonly string[]) {
  // Has no `g` flag, so `exec` keeps no position between columns.
  const part = /(?<=Reward|Award|Item)(Type|ID|Id|Count|Cnt)(s|Ac|Arr|Set)?(bound)?/;
  return columns
    .filter((column) => /^I/.test(part.exec(column)?.[1] ?? ""))
    .map((ids) => {
      // Columns belong together if the same name is left without the part: `CbRewardType` and
      // `CbRewardId` both leave `CbReward`.
      const all = columns.filter((column) => column.replace(part, "") === ids.replace(part, ""));
      return { ids, kinds: all.find((column) => /Type/.test(column)), all };
    });
}
