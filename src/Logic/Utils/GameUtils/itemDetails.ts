/*
 * Shows what a tapped reward is. showItemTips first settles the reward's kind, then picks the
 * view: a popup for boxes, maps, skins and farm items, an animation for emotes, or a line of text
 * at the anchor. Plain items go on to showItem, which tells cards, pets and skins from the rest. A
 * popup may fail to come, so each one is filled only if it is there.
 */
import type { Node } from "@/engine";
import { EmojiPlayer } from "@/Logic/EmotionStore/EmojiPlayer";
import { CheckPetInfoFromView } from "@/Logic/shop/ShopMainManager";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { getItemIconURL, isFarmProductSkin, isFarmSkin, isFarmSpeedUp, isItem } from "./items";
import { isPopupComing, openPopup } from "./popups";

const { ItemType, RewardType } = tab;

/** Tells more about a reward that was tapped; `short`: of a card no more than its description. */
export async function showItemTips(
  reward: proto.RewardSimpleInfo | null | undefined,
  anchor: Node | null | undefined,
  short = false,
): Promise<void> {
  // What comes may be the reward itself, which the player has claimed by the tap before.
  if (!reward || !anchor || isPopupComing()) return;
  const id = reward.rewardId;
  // The record itself changes: whoever shows it next finds a farm item.
  reward.rewardType = farmKind(id, reward.rewardType);
  // Goes by the kind just written back, so a farm item that came in as a plain item reaches the
  // farm cases below.
  switch (reward.rewardType) {
    case RewardType.RewardType_RoleExp:
    case RewardType.RewardType_ItemType:
    case RewardType.RewardType_AvatarFrame:
      return showItem(id, anchor, short);
    case RewardType.RewardType_BoxGroupType: {
      const tips = await openPopup("prefab/shopboxTipslayer");
      tips?.setViewbyGroupID(id);
      return;
    }
    case RewardType.RewardType_BoxType:
    case RewardType.RewardType_CoreBoxType:
      // The kind goes along with the id, because showBox treats the two kinds of box differently.
      return showBox(id, reward.rewardType);
    case RewardType.RewardType_Emotion: {
      // Plays on the anchor itself instead of in a popup, 15 units above where it would otherwise
      // sit.
      const player = await EmojiPlayer.play(id, true);
      if (!player) return;
      player.node.name = `emojiPlayer${id}`;
      anchor.addChild(player.node);
      player.node.y += 15;
      return;
    }
    case RewardType.RewardType_BattleMap: {
      const map = await openPopup("prefab/BattleMapSimpleShowLayer");
      map?.setMap(id);
      return;
    }
    case RewardType.RewardType_Farm_JiaSu:
    case RewardType.RewardType_Farm_Skin:
    case RewardType.RewardType_FarmProductSkin: {
      const pop = await openPopup("prefab/ItemDesPop");
      // Takes the whole reward, with the kind as changed above, where other views take only the
      // id.
      pop?.setView(reward);
      return;
    }
    case RewardType.RewardType_CardSkinType:
      return showSkin(id);
    default:
      // Other kinds have ids of their own, which may be those of other items.
      return showTooltip(anchor, describe(id, reward.rewardType));
  }
}

/**
 * Items have a description in their table; for other kinds the name that comes with the icon has
 * to do. An item without a row gives undefined, and then showTooltip shows nothing.
 */
const describe = (id: number, type: tab.RewardType): string | undefined =>
  isItem(type) ? tab.Data.ItemTableByID.getValue(id)?.Desc : getItemIconURL(id, type).name;

/**
 * Looks only at item kinds, since the same number may mean something else in another kind. The
 * first check that fits decides.
 */
function farmKind(id: number, type: tab.RewardType): tab.RewardType {
  if (!isItem(type)) return type;
  if (isFarmSpeedUp(id)) return RewardType.RewardType_Farm_JiaSu;
  if (isFarmSkin(id)) return RewardType.RewardType_Farm_Skin;
  if (isFarmProductSkin(id)) return RewardType.RewardType_FarmProductSkin;
  return type;
}

/**
 * The card table is asked before the item's type, so whatever has a card row is treated as a card.
 * Only cards heed `short`; pets and skins open their popup either way.
 */
async function showItem(id: number, anchor: Node, short: boolean): Promise<void> {
  const card = tab.Data.CardTableByID.getValue(id);
  if (card && short) return showTooltip(anchor, card.Describe);
  if (card) return showCardDetail(id);
  const item = tab.Data.ItemTableByID.getValue(id);
  if (item?.Type === ItemType.ItemType_Pet) return showPet(id);
  if (item?.Type === ItemType.ItemType_CardSkinType) return showSkin(id);
  return showTooltip(anchor, item?.Desc);
}

/** All about a card that the player need not have. Of other items there is nothing to tell. */
export async function showCardDetail(id: number): Promise<void> {
  if (!tab.Data.CardTableByID.containsKey(id)) return;
  const detail = await openPopup("prefab/CardDetail", { showAction: false });
  detail?.setCardData(id);
}

async function showTooltip(anchor: Node, text: string | undefined): Promise<void> {
  // Only a missing text is held back; an empty one would still be shown.
  if (text === undefined) return;
  const { ItemTips } = await import("@/Logic/Common/items/ItemTips");
  await ItemTips.show(anchor, text);
}

async function showPet(id: number): Promise<void> {
  // The view needs the pet's row, not its id, so without a row no popup is opened.
  const pet = tab.Data.PetTableByID.getValue(id);
  if (!pet) return;
  const detail = await openPopup("prefab/PetDetailViewNode");
  detail?.setView(pet, CheckPetInfoFromView.activity);
}

async function showSkin(id: number): Promise<void> {
  const tip = await openPopup("prefab/CardSkinTip");
  tip?.setView(id);
}

async function showBox(id: number, type: tab.RewardType): Promise<void> {
  const isPlain = type === RewardType.RewardType_BoxType;
  // Only a plain box is looked up in the box table. A core box goes straight to the preview below,
  // even if its id is also that of a plain box with ShowRules 1.
  if (isPlain && tab.Data.BoxTableByBoxID.getValue(id)?.ShowRules === 1) {
    const tips = await openPopup("prefab/shopboxTipslayerNoRandom");
    tips?.setView(id);
    return;
  }
  const tips = await openPopup("prefab/shopboxTipslayer");
  tips?.justPreviewBoxInfoById(id, type);
}
