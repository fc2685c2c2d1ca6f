/*
 * Shows the boxes that are sold in stages, with the bar, the price and the buy button for the
 * current one. setView derives everything from the server's answer and the tables, and keeps the
 * last answer that was not the end for the two click handlers. Buying goes through newplayerGift.
 */
import {
  type Button,
  Component,
  type Label,
  type Node,
  type ProgressBar,
  type Sprite,
} from "@/engine";
import {
  getFormatPrice,
  grayButtonButTouchEnable,
  setTexture,
  showItemTips,
} from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { newplayerGift } from "./NewPlayerGiftDataManager";

/** How likely a golden hero is, and how far the bar has come before each stage. */
const CHANCES = [30, 80, 100, 100];
/**
 * In percent, by the index of the current stage; once all are sold, setView fills the bar instead.
 */
const PROGRESS = [0, 20, 45, 70];

/** One of the boxes. */
export class StageBox extends Component {
  chance!: Label;
  icon!: Sprite;
  price!: Label;
  current!: Node;
  mask!: Node;
}

/** Boxes that are sold one after the other, each better than the one before. */
export class NewPlayerStageNode extends Component {
  boxNodes!: readonly StageBox[];
  progress!: ProgressBar;
  btnCharge!: Button;
  lbPrice!: Label;
  refreshtxt!: Label;

  private data: proto.Msg_RookieBoxStagePackInfoRsp | null = null;

  setView(info: proto.Msg_RookieBoxStagePackInfoRsp): void {
    const rows = tab.Data.RookieBoxStagePackTable;
    // The index of the box now for sale. On the third of four rows it is 2: boxes 0 and 1 are
    // masked, box 2 shines and the bar stands at 0.45. At the end it is the number of rows, which
    // masks them all, and an unknown stage falls back to 0.
    const current = info.ending
      ? rows.length
      : Math.max(
          0,
          rows.findIndex(({ ID }) => ID === info.stage),
        );
    // The closing answer is not kept, so the boxes go on showing the rewards of the last stage. If
    // the first answer is already the closing one, there are none to show.
    if (!info.ending) this.data = info;
    for (const [i, box] of this.boxNodes.entries()) {
      const row = rows[i];
      box.node.active = row !== undefined;
      box.mask.active = i < current;
      box.current.active = i === current;
      box.chance.text = `${CHANCES[i] ?? 100}%`;
      const reward = this.data?.rewards[i];
      const boxRow = reward && tab.Data.BoxTableByBoxID.getValue(reward.rewardId);
      setTexture(box.icon, boxRow?.ItemBigIcon);
      const goods = row && tab.Data.RechargeTableByID.getValue(row.RechargeID);
      if (goods) box.price.text = `${getFormatPrice(goods.Price)}元`;
    }
    this.progress.progress = info.ending ? 1 : (PROGRESS[current] ?? 0) / 100;
    // At the end `current` is one past the last row, so it is held to the last. An empty table
    // gives 1.
    this.refreshtxt.text = `${rows[Math.min(current, rows.length - 1)]?.BCnt ?? 1}倍`;
    const goods = tab.Data.RechargeTableByID.getValue(info.rechargeID);
    if (goods) this.lbPrice.text = `¥ ${getFormatPrice(goods.Price)}`;
    this.btnCharge.enabled = !info.ending;
    grayButtonButTouchEnable(this.btnCharge, info.ending);
  }

  onBtnCharge(): void {
    if (this.data) newplayerGift.buyNewPlayerStageNodePack(this.data.rechargeID);
  }

  onBtnBox(index: number): void {
    const reward = this.data?.rewards[index];
    // The index comes from the layout, which makes one handler for each box, so the box exists;
    // the reward may not.
    if (reward) showItemTips(reward, this.boxNodes[index]!.node);
  }
}
