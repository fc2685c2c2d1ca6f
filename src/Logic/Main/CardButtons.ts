import { type Button, Component, type Label } from "@/engine";
import { type CardUpgrade, UpLvBtnState } from "./cardUpgrade.rules";

const { CAN_UP_LEVEL, MAX_LEVEL } = UpLvBtnState;

interface Situation {
  /** Null for a card that can't get a level from here. */
  readonly upgrade: CardUpgrade | null;
  readonly isLord: boolean;
  readonly canUse: boolean;
  /** The page shows what a new level has brought. */
  readonly hasRisen: boolean;
}

/** What the player can do with a card. The buttons line up by themselves. */
export class CardButtons extends Component {
  btn_use!: Button;
  btn_use_devil!: Button;
  btn_exit_goback!: Button;
  btn_exit_uplv!: Button;
  btn_uplv!: Button;
  lbl_cost_gold!: Label;
  lbl_uplv_tip!: Label;
  lbl_uplv_tip_gray!: Label;

  show({ upgrade, isLord, canUse, hasRisen }: Situation): void {
    const isReady = upgrade?.state === CAN_UP_LEVEL;
    const isAtTop = upgrade?.state === MAX_LEVEL;
    // One that is short of something stays: it leads to where that can be got.
    const canGrow = upgrade !== null && (hasRisen ? isReady : !isAtTop);
    this.btn_use.node.active = canUse && !isLord;
    this.btn_use_devil.node.active = canUse && isLord;
    this.btn_uplv.node.active = canGrow;
    this.btn_exit_goback.node.active = !hasRisen && canGrow && !isReady && !canUse;
    this.btn_exit_uplv.node.active = upgrade === null || (hasRisen && !canGrow);
    this.lbl_cost_gold.text = upgrade?.cost ?? "";
    this.lbl_uplv_tip.node.active = isReady;
    this.lbl_uplv_tip_gray.node.active = !isReady;
  }
}
