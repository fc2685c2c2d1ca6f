/*
 * Finds the picture and name for goods that aren't a card. The amount of cash decides where to
 * look: a table by place for gold and diamond packs, the reward itself for specials, and a mix of
 * both for other goods sold for money.
 */
import { getBoxIDAndCfg, getItemIconURL } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { RewardType } = tab;
const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;

interface GoodsFace {
  readonly icon: string;
  readonly name: string;
  readonly scale?: number;
  /** It needs neither a ground nor a count. */
  readonly alone?: boolean;
}

/**
 * A missing row becomes null, which the cell checks before it draws.
 */
const ofRow = (row: { IconUrl: string; ShowName: string } | undefined): GoodsFace | null =>
  row ? { icon: row.IconUrl, name: row.ShowName } : null;

/** What goods that aren't a card look like, at their place in the shop; null without a row there. */
export function goodsFace(
  goods: proto.RewardSimpleInfo,
  index: number,
  cash: number,
  isDiamondPack: boolean,
): GoodsFace | null {
  // The order matters: 0 and negative amounts are settled before `isDiamondPack` is looked at.
  // Places in the tables start at 1, so index 0 reads row 1.
  if (cash === 0) return ofRow(tab.Data.ShopGoldGoodsTableByPos.getValue(index + 1));
  if (cash < 0) return faceOfSpecial(goods);
  if (isDiamondPack) return ofRow(tab.Data.ShopDiamondGoodsTableByPos.getValue(index + 1));
  return faceForCash(goods, index);
}

function faceForCash({ rewardType, rewardId }: proto.RewardSimpleInfo, index: number) {
  switch (rewardType) {
    // Boxes go by their id, wherever they stand in the shop.
    case RewardType.RewardType_BoxType: {
      const box = tab.Data.BoxTableByBoxID.getValue(rewardId);
      return box ? { icon: box.ItemIcon, name: box.BoxName, scale: 0.4 } : null;
    }
    case RewardType.RewardType_ItemType:
    case RewardType.RewardType_DoubleScoreBuff:
    case RewardType.RewardType_CoreBoxType:
    case RewardType.RewardType_CardSkinType:
      return getItemIconURL(rewardId, rewardType);
    // Any other type of reward is looked up by its place instead of its id.
    default:
      return ofRow(tab.Data.ShopFixedCashGoodsTableByPos.getValue(index + 1));
  }
}

function faceOfSpecial({ rewardType, rewardId }: proto.RewardSimpleInfo): GoodsFace {
  if (rewardType === RewardType.RewardType_BoxGroupType) {
    const box = getBoxIDAndCfg(rewardId).boxCfg;
    // Without a box the strings are empty, but the result is never null, unlike that of the other
    // ways.
    return { icon: box?.ItemBigIcon ?? "", name: box?.BoxName ?? "", scale: 0.54, alone: true };
  }
  const face = getItemIconURL(rewardId, rewardType);
  const { PullCardGoldIcon, PullCardDiamonIcon } = tab.Data.GetKeyValue_ConfigTable();
  const isItem = rewardType === RewardType.RewardType_ItemType;
  // The type is checked as well, since an id means gold only among items. The name stays and just
  // the icon is replaced.
  if (isItem && rewardId === CTI_Gold) return { ...face, icon: PullCardGoldIcon };
  if (isItem && rewardId === CTI_Diamond) return { ...face, icon: PullCardDiamonIcon };
  return face;
}
