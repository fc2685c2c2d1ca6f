/*
 * Shows the price of a growth step as two items, whose usual captions give way to "owned/need" and
 * the gold price. The caller passes plain numbers; whether the material is a technology's copy or
 * an ordinary item is found out here from its ID.
 */
import { Component } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { CTI_Gold } = proto.ConstItemID;
const { RewardType_ItemType, RewardType_Biochemical } = tab.RewardType;

/** What growing takes: materials or copies, and gold. Its button lies there, too, and hides with it. */
export class TechnologyCosts extends Component {
  material!: SimpleItem;
  gold!: SimpleItem;

  show(materialId: number, owned: number, need: number, price: number): void {
    const { material, gold } = this;
    const isCopy = tab.Data.BiochemicalTable.some(({ ID }) => ID === materialId);
    material.setView(rewardOf(materialId, isCopy ? RewardType_Biochemical : RewardType_ItemType));
    material.setSpecialName(`${owned}/${need}`, "#ffffff");
    gold.setView(rewardOf(CTI_Gold, RewardType_ItemType));
    gold.ItemsBG.node.active = false;
    gold.ItemsFrame.node.active = false;
    gold.setSpecialName(String(price), "#ffffff");
    gold.setClickCallback(() => {});
  }
}

/**
 * The count is a fixed 1, because show writes the real amounts over it with setSpecialName.
 */
const rewardOf = (rewardId: number, rewardType: tab.RewardType) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount: 1 });
