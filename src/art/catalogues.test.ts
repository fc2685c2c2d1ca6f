/*
 * Checks that the drawn and sounded art keeps up with what the tables ask for. Paths are gathered
 * from the listed table columns and looked up in the catalogues, and those that find nothing are
 * reported. The other tests look inside some skeletons and sounds, and see to it that unknown
 * paths give null.
 */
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
  FarmProductTable: ["Icon"],
  FarmSkinTable: ["SlotResource", "FarmBoard", "FarmMark"],
  QualityTable: ["QualityFrame", "QualityBG", "LevelBG", "QualityFile", "CardQualityEffectBg"],
};

/** The columns that name figures. */
const figures = {
  SpineTable: ["Url"],
  FarmSkinTable: ["resourcePath"],
  FarmSpriteSkinTable: ["DanGe_Path", "DuoGe_Path"],
};

test("all that the tables name is drawn", () => {
  const document = tableDocument();
  // Flattens the chosen columns into one list of paths. A table that the document lacks adds
  // nothing, while a cell that its row lacks becomes the text "undefined", which isn't empty and
  // so is looked up like a path.
  const named = (columnsOf: Readonly<Record<string, readonly string[]>>) =>
    Object.entries(columnsOf).flatMap(([table, columns]) =>
      (document[table] ?? []).flatMap((row) => columns.map((column) => String(row[column]))),
    );
  // An empty cell names no picture and is passed over. Comparing the paths, not their count, makes
  // a failure print those that lack art.
  expect(named(pictures).filter((path) => path !== "" && !pictureAt(path))).toEqual([]);
  expect(named(figures).filter((path) => path !== "" && !skeletonAt(path))).toEqual([]);
});

test.each([
  "spine/hero/11010",
  "spine/enemy/8",
  "spine/reward/star",
  "spine/emote/cry",
  "spine/fly/gold",
  "spine/farm/sprite/pond_many",
  "spine/farm/skin/autumn",
  "spine/farm/slot/hatched",
])("all pieces of %s hang on bones that it has, and all that moves is there", (path) => {
  // For an unknown path `skeletonAt` gives null, so reading `parts` throws and fails the case.
  const { bones, pieces, animations } = skeletonAt(path)!.parts;
  const missing = Object.values(pieces).filter((piece) => !bones[piece.bone]);
  expect(missing).toEqual([]);
  expect(Object.keys(animations)).toContain("idle");
});

test("music comes round in time, and ends no later than its last bar", () => {
  const music = soundAt("music/Main")!;
  // 64 times 0.19 is 12.16; `toBeCloseTo` allows for the rounding of such products.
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
