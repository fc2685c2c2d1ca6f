/*
 * Shows one reward with its picture, frame, name and count, and answers a tap on it. setRewardInfo
 * keeps the id and type, and onClick reads them later to choose between the tips of a box, the
 * details of a card and the description of an item. Each tap first pushes the local messages about
 * closing the tips that may still be open.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { SetItemNameColor } from "@/Logic/Common/CommonInterface";
import { boxtips } from "@/Logic/Common/items/boxtips";
import { ItemTips } from "@/Logic/Common/items/ItemTips";
import {
  getCountText,
  getItemIconURL,
  getQualityIconPath,
  setTexture,
  showCardDetail,
} from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { RewardType } = tab;

/** A reward of a list; a tap tells more about a box, a card or an item. */
export class RewardPfb extends Component {
  spr_reward_bg!: Sprite;
  spr_reward_icon!: Sprite;
  spr_reward_frame!: Sprite;
  lbl_reward_count!: Label;
  lbl_reward_name!: Label;

  /** Of a box's icon; 0 for the usual one. */
  box_icon_scale = 0;

  private id = 0;
  private type = RewardType.RewardType_ItemType;

  setRewardInfo(id: number, type: tab.RewardType, count: number, named: boolean): void {
    this.id = id;
    this.type = type;
    const { icon, name, scale } = getItemIconURL(id, type, this.box_icon_scale);
    this.lbl_reward_name.node.active = named;
    this.lbl_reward_name.text = name;
    if (type === RewardType.RewardType_ItemType) SetItemNameColor(this.lbl_reward_name, id);
    setTexture(this.spr_reward_icon, icon);
    this.spr_reward_icon.node.setScale(scale);
    setTexture(this.spr_reward_frame, getQualityIconPath(id, type, false));
    setTexture(this.spr_reward_bg, getQualityIconPath(id, type, true));
    this.lbl_reward_count.text = getCountText(count);
    // Hidden through its opacity, so that the node stays active: a count of 2 shows, while 1 or 0
    // doesn't.
    this.lbl_reward_count.node.opacity = count > 1 ? 255 : 0;
  }

  onClick(): void {
    this.checkClosedBoxTips();
    const { id, type, node } = this;
    // A box group goes in as the first argument; a single box leaves 0 there and comes third.
    if (type === RewardType.RewardType_BoxGroupType) boxtips.showTips(id, node);
    else if (type === RewardType.RewardType_BoxType) boxtips.showTips(0, node, id);
    else if (type !== RewardType.RewardType_ItemType) return;
    else if (tab.Data.CardTableByID.containsKey(id)) showCardDetail(id);
    else {
      // An id that is neither a card nor in the item table shows nothing.
      const item = tab.Data.ItemTableByID.getValue(id);
      if (item) ItemTips.show(this.spr_reward_icon.node, item.Desc);
    }
  }

  checkClosedBoxTips(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedItemTips);
  }
}
