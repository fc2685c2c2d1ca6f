import { ItemQuality, ItemType, RoleTitleType } from "@/Table/enums";
import type { Rows } from ".";

const {
  ItemQuality_White: White,
  ItemQuality_Blue: Blue,
  ItemQuality_Violet: Violet,
  ItemQuality_Golden: Golden,
} = ItemQuality;

const title = (ID: number, Title: string, Quality: ItemQuality) => ({
  ID,
  Title,
  Quality,
  TitleType: RoleTitleType.RoleTitleType_FightTypeTitle,
});

const headFrame = (ID: number, Name: string, Desc: string, Quality: ItemQuality) => ({
  ID,
  Name,
  Desc,
  Quality,
  Type: ItemType.ItemType_HeadFrame,
  Icon: `headFrame/${ID}`,
});

export default {
  HeadTable: [11010, 11020, 11004, 13040, 12041].map((card, i) => ({
    headId: i + 1,
    headDir: `card/${card}`,
  })),
  HeadFramTable: [1, 2, 3, 4].map((id) => ({ headFramId: id, headFramDir: `headFrame/${id}` })),
  /** Where a level begins: each takes 100 points of experience more than the one before. */
  RoleLevelTable: Array.from({ length: 60 }, (_, i) => ({
    RoleLv: i + 1,
    ExpLv: 50 * i * (i + 1),
  })),
  TitleTable: [
    title(101, "初露锋芒", Blue),
    title(102, "初来乍到", White),
    title(103, "百战老将", Violet),
    title(104, "不败传说", Golden),
  ],
  ItemTable: [
    headFrame(301, "守塔人头像框", "献给每一位守塔人", Blue),
    headFrame(302, "见习头像框", "召唤师的第一个头像框", White),
    headFrame(303, "星辰头像框", "在夜空下守住防线的证明", Violet),
    headFrame(304, "王者头像框", "只属于登上顶峰的人", Golden),
  ],
} satisfies Rows;
