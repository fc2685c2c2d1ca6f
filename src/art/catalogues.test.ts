import { expect, test } from "vitest";
import { tableDocument } from "../../tables";
import { pictureAt } from "./pictures";
import { skeletonAt } from "./skeletons";
import { soundAt } from "./sounds";

/** The columns that name pictures. */
const pictures = {
  ItemTable: ["Icon"],
  BoxTable: ["ItemIcon", "ItemBigIcon"],
  CoreBoxTable: ["ItemIcon"],
  CoreTable: ["CoreCardIcon"],
  BagSpeedUpTable: ["BagSpeedUpTimeIcon"],
  DoubleScoreTable: ["Icon"],
  BattleMapTable: ["SmallIcon", "BigIcon", "RectIcon", "PetBG", "TopMapPath", "BottomMapPath"],
  EmojiTable: ["StaticIcon"],
  MusicTable: ["Icon"],
  EnemyTable: ["Icon", "Portrait"],
  EnemyOnlyShowTable: ["Icon", "pating"],
  CardTable: ["AttrTypeImg"],
  CardAttrTable: ["IconPath"],
  TalentTable: ["Icon"],
  LordSkillTable: ["ShowPortrait", "TipPortrait"],
  DevilPanelIconTable: ["BgIcon", "QualityFrameIcon"],
  RankGradeTable: ["Icon", "GradeIcon", "GradeNumberIcon", "BackDir"],
  RankFightTable: ["SeasonBG"],
  RankScoreRewardTable: ["StarIconUrl"],
  RankingIconTable: ["RankingListIcon", "AllianceRankingIcon"],
  AllianceIconTable: ["IconPath"],
  QualityTable: ["QualityFrame", "QualityBG", "LevelBG", "QualityFile", "CardQualityEffectBg"],
};

test("all that the tables name is drawn", () => {
  const document = tableDocument();
  const named = (table: string, column: string) =>
    (document[table] ?? []).map((row) => String(row[column])).filter((path) => path !== "");
  const drawn = Object.entries(pictures).flatMap(([table, columns]) =>
    columns.flatMap((column) => named(table, column)),
  );
  expect(drawn.filter((path) => !pictureAt(path))).toEqual([]);
  expect(named("SpineTable", "Url").filter((path) => !skeletonAt(path))).toEqual([]);
});

test.each([
  "spine/hero/11010",
  "spine/enemy/8",
  "spine/reward/star",
  "spine/emote/cry",
  "spine/fly/gold",
])("all pieces of %s hang on bones that it has, and all that moves is there", (path) => {
  const { bones, pieces, animations } = skeletonAt(path)!.parts;
  const missing = Object.values(pieces).filter((piece) => !bones[piece.bone]);
  expect(missing).toEqual([]);
  expect(Object.keys(animations)).toContain("idle");
});

test("music comes round in time, and ends no later than its last bar", () => {
  const music = soundAt("music/Main")!;
  expect(music.duration).toBeCloseTo(64 * 0.19);
  expect(music.source.length).toBeGreaterThan(64);
});

test("what is heard several times a second doesn't always sound the same", () => {
  expect(soundAt("sound/Attack")!.variety).toBeGreaterThan(0);
});

test("a path outside the catalogues is absent", () => {
  expect(["spine/hero/x", "spine/nothing"].map(skeletonAt)).toEqual([null, null]);
  expect(soundAt("sound/Nothing")).toBeNull();
});
