/*
 * Shows one technology with its picture, name and stars, and lets the player raise its level or
 * its stars on two tabs. initData gives it the technology and the item; showUp and showStar then
 * fill the visible tab, and showCosts notes what the player can afford, which decides what the
 * buttons do. The buttons change no numbers themselves: those come in when the local message about
 * changed goods calls refresh, while the server's answer starts the success animation.
 */
import {
  type Button,
  changedByTap,
  type Label,
  moveTo,
  type Node,
  type RichText,
  repeatForever,
  runAction,
  type Skeleton,
  type Sprite,
  sequence,
  type Toggle,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { askAboutGold, offerTechnologies } from "@/Logic/Main/shortages";
import { goSummonTechnologies } from "@/Logic/SummonCard/goSummonTechnologies";
import { getItemQualityName, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { TechnologyCosts } from "./TechnologyCosts";
import { nextLevel, nextStar, waitsForStar } from "./technology.rules";

const MATERIAL = proto.ConstItemID.CTI_BiochemicalLvUpItem;
const { Successed } = proto.Msg_BiochemicalLevelUpRsp.ErrorCode;

type Answer = Pick<proto.Msg_BiochemicalLevelUpRsp, "result" | "techUuid">;

/** By quality: the end of its animation's path. */
const displays = ["bai", "lan", "zi", "huang"];

const HIGHLIGHT = "#ffa540";
const GREY = "#808080";

/** A technology, which grows by levels and by stars. */
export class BiochemTech extends PopLayer {
  badge!: Sprite;
  lbl_quality!: Label;
  icon!: Sprite;
  display!: Skeleton;
  /** Around it, with the first star. */
  laurel!: Node;
  lbl_name!: Label;
  stars!: readonly Node[];

  togUp!: Toggle;
  togStar!: Toggle;
  redUp!: RedDot;
  redStar!: RedDot;

  upArea!: Node;
  lbl_effect!: RichText;
  lbl_level!: Label;
  lbl_bonus!: Label;
  /** With the arrows before them. */
  nextParts!: readonly Node[];
  lbl_nextLevel!: Label;
  lbl_nextBonus!: Label;
  upCosts!: TechnologyCosts;

  starArea!: Node;
  nowStars!: readonly Node[];
  /** With the arrow before them. */
  node_nextStars!: Node;
  nextStars!: readonly Node[];
  /** What it does with each number of stars. */
  effects!: readonly RichText[];
  locks!: readonly Node[];
  starCosts!: TechnologyCosts;

  lbl_condition!: Label;
  btn_get!: Button;
  sp_up!: Skeleton;
  sp_star!: Skeleton;

  private technology: tab.BiochemicalTable | null = null;
  /** An empty one while the player doesn't have it. */
  private item = new proto.ItemData();
  private goods: tab.ItemTable | undefined;
  /**
   * Both tabs share the two flags, so they hold for the tab that was filled last.
   */
  private _isSelfEnough = false;
  private _isCoinEnough = true;

  override onLoad(): void {
    // Each success animation hides itself when it has played, until the next answer shows it
    // again.
    for (const success of [this.sp_up, this.sp_star])
      success.whenCompleted = () => {
        success.node.active = false;
      };
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateBiochemItemRed, this.refresh, this);
    Net.listen(Ptl.BiochemicalLevelUpRsp, (answer) => this.celebrate(answer, this.sp_up), this);
    Net.listen(Ptl.BiochemicalStarUpRsp, (answer) => this.celebrate(answer, this.sp_star), this);
    const bob = sequence(moveTo(1, { x: 0, y: -20 }), moveTo(1, { x: 0, y: 20 }));
    runAction(this.icon.node, repeatForever(bob));
  }

  initData(technology: tab.BiochemicalTable, item: proto.ItemData | undefined): void {
    this.technology = technology;
    // A technology the player lacks is previewed at level 1.
    this.item = item ?? new proto.ItemData({ staticId: technology.ID, level: 1 });
    this.goods = tab.Data.ItemTableByID.getValue(technology.ID);
    const { Quality = 0, Icon = "" } = this.goods ?? {};
    setTexture(this.badge, `UI/shkj_pz${Quality}`);
    this.lbl_quality.text = getItemQualityName(Quality);
    setTexture(this.icon, `${Icon}_da`);
    this.display.setData(`spine/effect/pic_shkj_tbzanshidi_${displays[Quality]}`);
    this.display.play("idle", true);
    this.showHead();
    // Both the toggle and the area are set, so a window left on the star tab starts with levels
    // again.
    this.togUp.checked = true;
    this.onUpTog();
  }

  private get isOwned(): boolean {
    return this.item.id !== "";
  }

  private showHead(): void {
    showStars(this.stars, this.item.star);
    this.lbl_name.text = `${this.goods?.Name} ${this.item.level}级`;
    const dots = ReddotManager.getInstance();
    this.redUp.node.active = dots.isBiochemUpRed(this.item);
    this.redStar.node.active = dots.isBiochemStarRed(this.item);
  }

  // --- Tabs ---

  onUpTog(): void {
    this.upArea.active = true;
    this.starArea.active = false;
    this.showUp();
  }

  onStarTog(): void {
    this.upArea.active = false;
    this.starArea.active = true;
    this.showStar();
  }

  /** The player's goods have changed, or are told anew after a reconnection. */
  private refresh(): void {
    // The item is looked up by the technology's ID, not its own id, so one just gained replaces
    // the preview. If none is found, the earlier item stays.
    this.item = Role.Instance.RoleItemAtrr.getItemByStaticID(this.technology?.ID ?? 0) ?? this.item;
    this.showHead();
    if (this.upArea.active) this.showUp();
    else this.showStar();
  }

  /**
   * Clears what the other tab left behind; it has to run before showCosts, whose results it would
   * wipe out.
   */
  private beginTab(): void {
    this._isSelfEnough = false;
    this._isCoinEnough = true;
    this.btn_get.node.active = !this.isOwned;
    this.lbl_condition.text = "";
    this.laurel.active = this.item.star > 0;
  }

  private showUp(): void {
    const { technology, item } = this;
    if (!technology) return;
    this.beginTab();
    // The table holds hundredths of a percent per level: a CriticalDamage of 50 at level 3 gives
    // 1.5%.
    const bonus = (level: number) => `${(level * technology.CriticalDamage) / 100}%`;
    this.lbl_effect.text = effectOf(technology, item.star);
    this.lbl_level.text = `${item.level}级`;
    this.lbl_bonus.text = bonus(item.level);
    const next = nextLevel(item);
    for (const part of this.nextParts) part.active = next !== null;
    // Costs appear only for an owned technology that has a next level and isn't held back by its
    // stars.
    this.upCosts.node.active = next !== null && this.isOwned && !waitsForStar(item);
    if (next) {
      this.lbl_nextLevel.text = `${item.level + 1}级`;
      this.lbl_nextBonus.text = bonus(item.level + 1);
      const owned = Role.Instance.RoleItemAtrr.getItemCount(MATERIAL);
      this.showCosts(this.upCosts, MATERIAL, owned, next.materials, next.gold);
    } else this.lbl_condition.text = "已满级";
    // These lines come last because they overrule the text for the full level: whoever lacks the
    // technology sees btn_get instead, and a star that is needed goes before it.
    if (!this.isOwned) this.lbl_condition.text = "";
    else if (waitsForStar(item)) this.lbl_condition.text = `需要提升星级到${item.star + 1}星`;
  }

  private showStar(): void {
    const { technology, item } = this;
    if (!technology) return;
    this.beginTab();
    showStars(this.nowStars, item.star);
    showStars(this.nextStars, item.star + 1);
    const next = nextStar(item);
    this.node_nextStars.active = next !== null;
    for (const [star, line] of this.effects.entries()) {
      // With 2 stars, the lines for 0 to 2 are lit and those from 3 on are grey with a lock.
      const isLocked = star > item.star;
      const text = effectOf(technology, star);
      line.node.color = isLocked ? GREY : "#ffffff";
      // The text may carry its own highlight colour, which has to turn grey as well.
      line.text = isLocked ? text.replace(HIGHLIGHT, GREY) : text;
      this.locks[star]!.active = isLocked;
    }
    // The next star needs a certain level; until that is reached, the condition stands where the
    // costs would.
    const isReady = next !== null && item.level >= next.level;
    this.starCosts.node.active = isReady && this.isOwned;
    if (isReady) {
      // One copy is the technology itself: a count of 4 leaves 3 to spend, and a count of 0 gives
      // 0, not -1.
      const spare = Math.max(0, item.count - 1);
      this.showCosts(this.starCosts, item.staticId, spare, next.copies, next.gold);
    } else if (this.isOwned)
      this.lbl_condition.text = next ? `需要提升等级到${next.level}级` : "已满星";
  }

  private showCosts(
    costs: TechnologyCosts,
    materialId: number,
    owned: number,
    need: number,
    price: number,
  ): void {
    this._isSelfEnough = owned >= need;
    this._isCoinEnough = Role.Instance.Gold >= price;
    costs.show(materialId, owned, need, price);
  }

  // --- Buttons ---

  onBtnUp(): void {
    // By a second tap, the next level costs more already.
    changedByTap();
    // The material is checked first, so whoever lacks both is asked about that alone.
    if (!this._isSelfEnough) offerTechnologies("材料不足，前往获取？");
    else if (!this._isCoinEnough) askAboutGold();
    else Net.requestOnce(Ptl.BiochemicalLevelUpReq, { techUuid: this.item.id });
  }

  /** Whether the gold is enough is left to the server. */
  onBtnStar(): void {
    if (!this._isSelfEnough) offerTechnologies(`${this.goods?.Name}不足，前往获取？`);
    else Net.requestOnce(Ptl.BiochemicalStarUpReq, { techUuid: this.item.id });
  }

  goGet(): void {
    goSummonTechnologies();
  }

  /** An answer may be about the one that was shown before. */
  private celebrate({ result, techUuid }: Answer, success: Skeleton): void {
    if (result !== Successed || techUuid !== this.item.id) return;
    success.node.active = true;
    success.play("idle");
  }
}

/**
 * Only the first v is replaced: "+v%" with a Value of [5, 8] gives "+8%" at one star. A missing
 * value leaves a blank.
 */
const effectOf = ({ Desc, Value }: tab.BiochemicalTable, star: number): string =>
  Desc.replace("v", String(Value[star] ?? ""));

/**
 * A count of 2 lights the stars at 0 and 1; a count past the row's length lights the whole row.
 */
function showStars(stars: readonly Node[], count: number): void {
  for (const [i, star] of stars.entries()) star.active = i < count;
}
