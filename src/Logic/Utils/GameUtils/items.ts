import type { Color } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { boxOfGroup } from "@/Logic/PullCard/boxOfGroup.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/* How each reward and item looks: every screen that shows one asks here. */

const { ItemQuality, RewardType } = tab;
const { ConstItemID } = proto;

export interface ItemIcon {
  /** A picture's path; empty for none. */
  icon: string;
  scale: number;
  name: string;
  desc: string;
  /** -1 stands for no frame at all. Kinds that have no quality leave out the field. */
  quality?: number;
}

type Found = Pick<ItemIcon, "icon" | "scale" | "name"> & Partial<ItemIcon>;
type LookUp = (id: number, boxScale: number, quality?: tab.ItemQuality) => Found | undefined;

const box = (row: tab.BoxTable | undefined, scale: number): Found | undefined =>
  row && { icon: row.ItemIcon, name: row.BoxName, scale: scale > 0 ? scale : 0.35 };

/** The rewards that aren't items. */
const otherKinds: Readonly<Partial<Record<tab.RewardType, LookUp>>> = {
  [RewardType.RewardType_BoxType]: (id, scale) => box(tab.Data.BoxTableByBoxID.getValue(id), scale),
  [RewardType.RewardType_BoxGroupType]: (id, scale) => box(getBoxIDAndCfg(id).boxCfg, scale),
  [RewardType.RewardType_CoreBoxType](id) {
    const row = tab.Data.CoreBoxTableByBoxID.getValue(id);
    return row && { icon: row.ItemIcon, name: row.BoxName, scale: 1 };
  },
  [RewardType.RewardType_Music](id) {
    const row = tab.Data.MusicTableByMusicID.getValue(id);
    return row && { icon: row.Icon, name: row.Name, scale: 0.65, quality: row.Quality };
  },
  [RewardType.RewardType_BattleMap](id) {
    const row = tab.Data.BattleMapTableByID.getValue(id);
    return row && { icon: row.SmallIcon, name: row.Name, scale: 0.9 };
  },
  [RewardType.RewardType_Emotion](id) {
    const row = tab.Data.EmojiTableByID.getValue(id);
    return row && { icon: row.StaticIcon, name: row.Name, scale: 1 };
  },
  [RewardType.RewardType_BagSpeedUp](id) {
    const row = tab.Data.BagSpeedUpTableByID.getValue(id);
    return row && { icon: row.BagSpeedUpTimeIcon, name: row.BagSpeedUpTimeName, scale: 1 };
  },
  [RewardType.RewardType_DoubleScoreBuff](id) {
    const row = tab.Data.DoubleScoreTableByID.getValue(id);
    return row && { icon: row.Icon, name: row.Name, scale: 0.8 };
  },
  [RewardType.RewardType_Title](id) {
    const row = tab.Data.TitleTableByID.getValue(id);
    return row && { icon: "", name: row.Title, scale: 1, quality: row.Quality };
  },
  [RewardType.RewardType_SelectCardBySelf](_id, _scale, quality) {
    const [icon, name] = cardsToChoose(quality);
    return { icon, name, scale: 1 };
  },
};

function cardsToChoose(quality?: tab.ItemQuality): [icon: string, name: string] {
  switch (quality) {
    case ItemQuality.ItemQuality_White:
      return ["ItemIcon/kxfl_xiangzi0", "自选普通卡"];
    case ItemQuality.ItemQuality_Blue:
      return ["ItemIcon/kxfl_xiangzi4", "自选稀有卡"];
    case ItemQuality.ItemQuality_Violet:
      return ["ItemIcon/kxfl_xiangzi2", "自选史诗卡"];
    default:
      return ["ItemIcon/kxfl_xiangzi", "自选传说卡"];
  }
}

/** Whether the id of a reward names a row of the item table. */
export function isItem(type: tab.RewardType): boolean {
  return otherKinds[type] === undefined;
}

function item(id: number, type: tab.RewardType): Found | undefined {
  const row = tab.Data.ItemTableByID.getValue(id);
  if (!row) return undefined;
  if (type === RewardType.RewardType_AvatarFrame) {
    return { icon: row.Icon, scale: 0.8, name: row.Name, desc: row.Desc, quality: -1 };
  }
  // Cores have no icon of their own. Others read the row directly later on, and count on this.
  if (row.Icon === "") row.Icon = tab.Data.CoreTableByID.getValue(id)?.CoreCardIcon ?? "";
  const card = tab.Data.CardTableByID.getValue(id);
  const { Name: name, Describe: desc } = card ?? { Name: row.Name, Describe: row.Desc };
  return { icon: row.Icon, scale: 1, name, desc, quality: row.Quality };
}

/** `boxScale` counts for boxes, `quality` for cards that the player may choose. */
export function getItemIconURL(
  id: number,
  type: tab.RewardType,
  boxScale = 0,
  quality?: tab.ItemQuality,
): ItemIcon {
  const lookUp = otherKinds[type];
  const found = lookUp ? lookUp(id, boxScale, quality) : item(id, type);
  return { desc: "", ...(found ?? { icon: "", scale: 1, name: "" }) };
}

/** The picture behind an icon, or the frame around it; empty for an item that doesn't exist. */
export function getQualityIconPath(
  id: number,
  type: tab.RewardType,
  background: boolean,
  whiteBox = false,
): string {
  const quality = isItem(type)
    ? tab.Data.ItemTableByID.getValue(id)?.Quality
    : qualityOfOther(id, type, whiteBox);
  const row = tab.Data.QualityTableByQuality.getValue(quality ?? -1);
  if (!row) return "";
  return background ? row.QualityBG : row.QualityFrame;
}

function qualityOfOther(id: number, type: tab.RewardType, whiteBox: boolean): number {
  const isBox =
    type === RewardType.RewardType_BoxType || type === RewardType.RewardType_BoxGroupType;
  if (isBox && !whiteBox) return ItemQuality.ItemQuality_Blue;
  return getItemIconURL(id, type).quality ?? ItemQuality.ItemQuality_White;
}

export function getColorByQuality(quality: number): Color {
  const rgb = tab.Data.QualityTableByQuality.getValue(quality)?.ColorRGB ?? [255, 255, 255];
  return `#${rgb.map((channel) => channel.toString(16).padStart(2, "0")).join("")}`;
}

export function getItemQualityName(quality: number): string {
  switch (quality) {
    case ItemQuality.ItemQuality_Blue:
      return "稀有";
    case ItemQuality.ItemQuality_Violet:
      return "史诗";
    case ItemQuality.ItemQuality_Golden:
      return "传说";
    default:
      return "普通";
  }
}

// --- Farm items ---

const within = (id: number, first: number, last: number): boolean => id >= first && id <= last;

export function isFarmSpeedUp(id: number): boolean {
  return within(id, ConstItemID.CTI_Farm_JiaSu_10, ConstItemID.CTI_Farm_JiaSu_30);
}

export function isFarmSkin(id: number): boolean {
  return within(id, ConstItemID.CTI_Farm_Skin_0, ConstItemID.CTI_Farm_Skin_4);
}

export function isFarmProductSkin(id: number): boolean {
  return within(
    id,
    ConstItemID.CTI_Farm_Sprite_Skin_Default,
    ConstItemID.CTI_Farm_Sprite_Skin_XieYan,
  );
}

// --- What the player has ---

export interface BoxChoice {
  /** 0 for none. */
  boxId: number;
  boxCfg?: tab.BoxTable;
  rewardType: tab.RewardType.RewardType_BoxType;
}

/** The box that a group stands for: a better one as the player's grade rises. */
export function getBoxIDAndCfg(groupId: number): BoxChoice {
  const boxId = boxOfGroup(groupId, Role.Instance.RoleGrade);
  const boxCfg = tab.Data.BoxTableByBoxID.getValue(boxId);
  return { boxId, boxCfg, rewardType: RewardType.RewardType_BoxType };
}

/** How many of an item the player has, gold and diamonds included. */
export function getCountById(id: number): number {
  if (id === ConstItemID.CTI_Gold) return Role.Instance.Gold;
  if (id === ConstItemID.CTI_Diamond) return Role.Instance.Diamond;
  return Role.Instance.RoleItemAtrr.getItemCount(id);
}

/** The skin that the player's card wears, 0 for none. */
const wornSkin = (cardId: number): number =>
  Role.Instance.RoleItemAtrr.getItemByStaticID(cardId)?.skinId ?? 0;

export function getCardSkinItemTab(cardId: number): tab.ItemTable | undefined {
  return tab.Data.ItemTableByID.getValue(wornSkin(cardId));
}

export function getCardSkinTab(cardId: number): tab.SkinTable | undefined {
  return tab.Data.SkinTableByID.getValue(wornSkin(cardId));
}
