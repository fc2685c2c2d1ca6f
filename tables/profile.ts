import { ItemQuality, ItemType } from "@/Table/enums";
import type { Rows } from ".";
import { heroes } from "./cards/heroes";

const {
  ItemQuality_White: White,
  ItemQuality_Blue: Blue,
  ItemQuality_Violet: Violet,
  ItemQuality_Golden: Golden,
} = ItemQuality;

/** Its name says what it is for: the player reads "赛季冠军获得". */
const frame = (ID: number, Name: string, Quality: ItemQuality) => ({
  ID,
  Name,
  Desc: "换上它，让头像更出众",
  Quality,
  Type: ItemType.ItemType_HeadFrame,
  Icon: `headFrame/${ID}`,
});

const frames = [
  frame(301, "赛季百强", Blue),
  frame(302, "初次见面", White),
  frame(303, "赛季前三", Violet),
  frame(304, "赛季冠军", Golden),
  frame(305, "赛季十强", Violet),
  frame(306, "首次吃鸡", Violet),
];

export default {
  HeadTable: heroes.map(({ id }) => ({ headId: id, headDir: `card/${id}` })),
  HeadFramTable: frames.map(({ ID, Icon }) => ({ headFramId: ID, headFramDir: Icon })),
  /** Where a level begins: each takes 100 points of experience more than the one before. */
  RoleLevelTable: Array.from({ length: 60 }, (_, i) => ({
    RoleLv: i + 1,
    ExpLv: 50 * i * (i + 1),
  })),
  ItemTable: frames,
} satisfies Rows;
