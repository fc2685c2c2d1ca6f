/*
 * Shows the player's picture, name, level, experience, gold and diamonds, and keeps them up to
 * date. `onLoad` subscribes to local messages and draws everything once; after that each message
 * redraws its part from `Role.Instance`, which holds the only copy of the values. Changes to the
 * role therefore stay invisible until somebody pushes the matching message. The bar also explains
 * its icons, leads to the shop, takes developers' commands and gives others the places of its
 * icons.
 */
import {
  Component,
  type EditBox,
  type Label,
  type Node,
  type ProgressBar,
  runAction,
  type Sprite,
  scaleTo,
  sequence,
  type Vec2,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import {
  checkRechargeInterfaceIsOpen,
  checkSeasonLevel,
} from "@/Logic/Common/CommonInterface/gates";
import { showShopSection } from "@/Logic/shop/showShopSection";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { hasDeveloperTools } from "@/Update/wechat_ver";

/** The lobby's top bar, with what the player has. */
export class roleInfo extends Component {
  head!: Sprite;
  headKuang!: Sprite;
  roleName!: Label;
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
  node_btn_gold_coin!: Node;
  node_btn_diamond!: Node;

  /** What the icons stand for; one shows at a time. */
  expTipsNode!: Node;
  goldTipsNode!: Node;
  demondTipsNode!: Node;

  /** For developers' commands. */
  gmnode!: Node;
  editbox!: EditBox;

  override onLoad(): void {
    const { LocalMsg_UpdateGold, LocalMsg_updateDiamond } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_UpdateGold, this.showCurrencies, this);
    Net.listenLoaclMessage(LocalMsg_updateDiamond, this.showCurrencies, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateRoleExpAndLevel, this.showLevel, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeHeadFrame, this.initData, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_HideRoleInfoResourcesTips,
      () => this.showTip(null),
      this,
    );
    // Hides all three tips, since none of them equals null.
    this.showTip(null);
    this.gmnode.active = false;
    // Asked once, when the bar loads; the tips for gold and diamonds ask again at each tap.
    this.node_btn_gold_coin.active = checkRechargeInterfaceIsOpen();
    this.node_btn_diamond.active = checkRechargeInterfaceIsOpen();
    this.initData();
  }

  initData(): void {
    const { indexCard, avatarFrame } = Role.Instance.RoleData;
    const picture = tab.Data.HeadTableByheadId.getValue(indexCard)?.headDir;
    // An id without a row in the table keeps the picture that is already there. The same goes for
    // the frame.
    if (picture) this.head.setTexture(picture);
    const frame = tab.Data.HeadFramTableByheadFramId.getValue(avatarFrame)?.headFramDir;
    if (frame) this.headKuang.setTexture(frame);
    this.roleName.text = Role.Instance.Name;
    this.showCurrencies();
    this.showLevel();
  }

  /** Any touch in the lobby has hidden them all before. */
  private showTip(tip: Node | null): void {
    // One pass shows the wanted tip and hides the others, so two can't be open together.
    for (const other of [this.expTipsNode, this.goldTipsNode, this.demondTipsNode])
      other.active = other === tip;
  }

  tellExp(): void {
    this.showTip(this.expTipsNode);
  }

  tellGold(): void {
    if (checkRechargeInterfaceIsOpen()) this.showTip(this.goldTipsNode);
  }

  tellDiamonds(): void {
    if (checkRechargeInterfaceIsOpen()) this.showTip(this.demondTipsNode);
  }

  buy(section: "node_jinbi" | "node_zhuanshi"): void {
    // The shop needs the first season level; below it the player gets a tip and stays in the
    // lobby.
    if (!checkSeasonLevel(1)) ShowTips("OpenConditionOfRankLv");
    else showShopSection(section);
  }

  toggleCommands(): void {
    if (hasDeveloperTools) this.gmnode.active = !this.gmnode.active;
  }

  sendCommand(): void {
    // Taken before the field is emptied. An empty command just closes the field and sends nothing.
    const content = this.editbox.text;
    this.editbox.text = "";
    this.gmnode.active = false;
    if (content) Net.request(Ptl.SimpleGmReq, { content });
  }

  private showCurrencies(): void {
    // Both labels are written whichever of the two messages came, so a change of both needs only
    // one.
    this.jinbi.text = Role.Instance.Gold;
    this.zuanshi.text = Role.Instance.Diamond;
  }

  private showLevel(): void {
    const { level, exp } = Role.Instance.RoleData;
    const levels = tab.Data.RoleLevelTableByRoleLv;
    // `ExpLv` is the total at which a level begins, and `exp` is a total as well. If level 5
    // begins at 1000 and level 6 at 1500, then 1200 gives 200/500.
    const start = levels.getValue(level)?.ExpLv;
    // A level that the table doesn't know leaves the bar as it was.
    if (start === undefined) return;
    const next = levels.getValue(level + 1)?.ExpLv;
    const gained = exp - start;
    // The last level has no next one to reach, so its own start serves as the measure. The share
    // may then exceed 1: 400000 at a start of 177000 shows as 223000/177000.
    const needed = next === undefined ? start : next - start;
    this.progress_bar_role_exp.progress = gained / needed;
    this.lbl_lv_exp.text = `${gained}/${needed}`;
    this.lbl_role_level.text = level;
  }

  getGoldWorldPos(): Vec2 {
    // In world coordinates, so that something under another parent can aim at the icon.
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
 * Grows to 1.2 and shrinks back within 0.6 seconds. It ends at a scale of exactly 1, not at the
 * one the node had before, so it suits only nodes that normally stand at 1.
 */
function pulse(node: Node): void {
  runAction(node, sequence(scaleTo(0.3, 1.2), scaleTo(0.3, 1)));
}
