/*
 * Shows the player's gold, diamonds, level and experience. Messages only say that something
 * changed; the handlers then read the values afresh from Role. Other code can ask where the icons
 * are, to let rewards fly there, and make a counter pulse.
 */
import {
  Component,
  type Label,
  type Node,
  type ProgressBar,
  runAction,
  type Sprite,
  scaleTo,
  sequence,
  type Vec2,
} from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Role } from "./Role";

/** The lobby's top bar, with what the player has. */
export class roleInfo extends Component {
  lbl_role_level!: Label;
  /** Experience within the level. */
  progress_bar_role_exp!: ProgressBar;
  lbl_lv_exp!: Label;
  jinbi!: Label;
  zuanshi!: Label;

  /** What flies to the counters lands on the icons. */
  spr_role_exp!: Sprite;
  gold_coin!: Sprite;
  demond_coin!: Sprite;
  /** The icon with its count. */
  gold_node!: Node;
  demond_node!: Node;

  override onLoad(): void {
    const { LocalMsg_UpdateGold, LocalMsg_updateDiamond } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_UpdateGold, this.showCurrencies, this);
    Net.listenLoaclMessage(LocalMsg_updateDiamond, this.showCurrencies, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateRoleExpAndLevel, this.showLevel, this);
    // The messages tell of later changes only, so the first values are filled in here.
    this.showCurrencies();
    this.showLevel();
  }

  private showCurrencies(): void {
    this.jinbi.text = Role.Instance.Gold;
    this.zuanshi.text = Role.Instance.Diamond;
  }

  private showLevel(): void {
    const { level, exp } = Role.Instance.RoleData;
    const levels = tab.Data.RoleLevelTableByRoleLv;
    const start = levels.getValue(level)?.ExpLv;
    // A level without a table row leaves the bar and labels as they were.
    if (start === undefined) return;
    const next = levels.getValue(level + 1)?.ExpLv;
    // ExpLv is the total experience at which a level starts. With starts at 100 and 250 and 160
    // experience, the label reads 60/150 and the bar stands at 0.4. The last level has no next row
    // and divides by its own start instead.
    const gained = exp - start;
    const needed = next === undefined ? start : next - start;
    this.progress_bar_role_exp.progress = gained / needed;
    this.lbl_lv_exp.text = `${gained}/${needed}`;
    this.lbl_role_level.text = level;
  }

  getGoldWorldPos(): Vec2 {
    return this.gold_coin.node.toWorld();
  }

  getDemondWorldPos(): Vec2 {
    return this.demond_coin.node.toWorld();
  }

  getRoleExpWorldPos(): Vec2 {
    return this.spr_role_exp.node.toWorld();
  }

  scaleGoldNode(): void {
    pulse(this.gold_node);
  }

  scaleDemondNode(): void {
    pulse(this.demond_node);
  }
}

/**
 * Grows to 1.2 and returns to 1 in 0.3 seconds each. The scales are absolute, so repeated pulses
 * don't add up.
 */
function pulse(node: Node): void {
  runAction(node, sequence(scaleTo(0.3, 1.2), scaleTo(0.3, 1)));
}
