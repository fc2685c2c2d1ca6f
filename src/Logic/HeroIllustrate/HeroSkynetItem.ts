/*
 * Shows a skynet cell with its reward and plays its part in the draw animation. Local messages
 * carry a cell's ID to all cells, and each compares it with its own: one message moves the light,
 * the other makes it pulse. When the pulse is over, the cell sends a message of its own to
 * announce the end.
 */
import {
  Component,
  call,
  type Label,
  type Node,
  repeat,
  runAction,
  type Sprite,
  scaleTo,
  sequence,
} from "@/engine";
import { getColorByQuality, setNodeAllGray, showItemTips } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** A cell of the skynet; a tap tells what it holds. */
export class HeroSkynetItem extends Component {
  ground!: Sprite;
  icon!: Sprite;
  frame!: Sprite;
  /** The light. */
  selection!: Node;
  lbcount!: Label;

  private ID = 0;
  private reward = new proto.RewardSimpleInfo();

  override onLoad(): void {
    const { LocalMsg_HeroGift_SkyNetAni, LocalMsg_HeroGift_SkyNetAni_Scalx } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_HeroGift_SkyNetAni, this.select, this);
    Net.listenLoaclMessage(LocalMsg_HeroGift_SkyNetAni_Scalx, this.pulse, this);
  }

  setInfo({ ID, ActiveRewardId, ActiveRewardCount }: tab.HeroGiftSkynetActiveTable): void {
    this.ID = ID;
    this.reward = new proto.RewardSimpleInfo({
      rewardId: ActiveRewardId,
      rewardCount: ActiveRewardCount,
    });
    // An item missing from the table gets quality 0 and no icon, while the count is still shown.
    const item = tab.Data.ItemTableByID.getValue(ActiveRewardId);
    const quality = item?.Quality ?? 0;
    this.lbcount.text = `x${ActiveRewardCount}`;
    this.lbcount.node.color = getColorByQuality(quality);
    this.ground.setTexture(`HeroIllustrate/Skynet/twmf_k${quality}_1`);
    this.icon.setTexture(item?.Icon ?? "");
    this.frame.setTexture(`HeroIllustrate/Skynet/twmf_k${quality}`);
  }

  setGrey(drawn: readonly number[]): void {
    // `drawn` holds IDs of cells, not of the rewards in them.
    setNodeAllGray(this.node, drawn.includes(this.ID));
  }

  private select(id: number): void {
    this.selection.active = id === this.ID;
    // Back to full size, since pulse changes the scale of this same node.
    this.selection.setScale(1);
    // Above its neighbors.
    this.node.zIndex = this.selection.active ? 1 : 0;
  }

  private pulse(id: number): void {
    // Without this, every cell would pulse and the end would be announced once per cell.
    if (id !== this.ID) return;
    const done = () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_SkyNetAni_End);
    // Jumps to half size, then grows back over 0.5 seconds. Three rounds take 1.5 seconds, and
    // `done` runs after the last.
    const once = sequence(scaleTo(0, 0.5), scaleTo(0.5, 1));
    runAction(this.selection, sequence(repeat(3, once), call(done)));
  }

  onClick(): void {
    showItemTips(this.reward, this.node);
  }
}
