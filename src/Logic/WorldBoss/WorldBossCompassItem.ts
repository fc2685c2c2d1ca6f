/*
 * Shows the reward of one place and lights it up while the selected id is its own. The light
 * changes when the message arrives, so `setIdx` has to come before the first selection is sent.
 */
import { Component, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** A place on the wheel. */
export class WorldBossCompassItem extends Component {
  zp_xuanzhong!: Node;
  item!: SimpleItem;

  qv_idx = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_WorldBossCompass_SelectItem,
      (id) => {
        // The wheel sends -1 as it starts to turn, which puts out the light at the place it
        // leaves.
        this.zp_xuanzhong.active = id === this.qv_idx;
      },
      this,
    );
  }

  setIdx(id: number): void {
    this.qv_idx = id;
  }

  setInfo(reward: proto.RewardSimpleInfo): void {
    this.item.setView(reward);
  }
}
