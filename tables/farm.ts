import { ItemQuality, ItemType } from "@/Table/enums";
import type { Rows } from ".";

const {
  ItemQuality_White: White,
  ItemQuality_Blue: Blue,
  ItemQuality_Violet: Violet,
  ItemQuality_Golden: Golden,
} = ItemQuality;
const {
  ItemType_Money: Money,
  ItemType_AccelerateHatch: SpeedUp,
  ItemType_FarmSkin: Skin,
  ItemType_FarmSpiritSkin: Nest,
} = ItemType;

const item = (
  Type: ItemType,
  ID: number,
  Name: string,
  icon: string,
  Desc: string,
  Quality = White,
) => ({ ID, Name, Desc, Icon: `ItemIcon/${icon}`, Type, Quality });

export default {
  ItemTable: [
    item(Money, 20, "农场币", "farm_coin", "在农场商店兑换物品"),
    item(SpeedUp, 21, "孵化加速10分钟", "hatch_10", "精灵提前10分钟孵化"),
    item(SpeedUp, 22, "孵化加速20分钟", "hatch_20", "精灵提前20分钟孵化", Blue),
    item(SpeedUp, 23, "孵化加速30分钟", "hatch_30", "精灵提前30分钟孵化", Violet),
    item(Skin, 24, "青草原", "farm_meadow", "农场最初的样子"),
    item(Skin, 25, "金沙滩", "farm_beach", "把农场搬到海边", Blue),
    item(Skin, 26, "雪国", "farm_snow", "农场里终年飘雪", Violet),
    item(Skin, 27, "樱花谷", "farm_blossom", "农场里开满樱花", Violet),
    item(Skin, 28, "金秋", "farm_autumn", "农场里总是丰收的季节", Golden),
    item(Nest, 60, "草窝", "nest", "精灵最初的家"),
    item(Nest, 61, "池塘", "nest_pond", "喜欢水的精灵住在这里", Violet),
    item(Nest, 62, "邪眼", "nest_eye", "它一直看着你", Golden),
  ],
  TipsTable: {
    OtherPlayer_lockFarm: "孵化基地尚未开放",
    Msg_FarmLikesRsp_LikesTopLimit: "每天最多点赞%d次",
  },
} satisfies Rows;
