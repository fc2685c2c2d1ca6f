import { ItemQuality, ItemType, PetGetWay } from "@/Table/enums";
import type { Rows } from ".";

export default {
  /** From each level of `LevelUp` on, a pet looks different and can do more. */
  PetTable: [
    {
      ID: 1001,
      GetWay: PetGetWay.PetGetWay_Shop,
      LevelUp: [1, 5, 10],
      LevelDamageUpPercent: 1,
      AddHp: [0, 1, 1],
    },
  ],
  ItemTable: [
    {
      ID: 103,
      Name: "宠物粮",
      Desc: "提升宠物的等级",
      Icon: "ItemIcon/pet_food",
      Type: ItemType.ItemType_Item,
    },
    {
      ID: 1001,
      Name: "团团",
      Desc: "胆子很小，却总守在最前面",
      Icon: "pet/1001",
      Type: ItemType.ItemType_Pet,
      Quality: ItemQuality.ItemQuality_Blue,
    },
  ],
} satisfies Rows;
