/*
 * Puts a card on the board as a tower: its figure, rings, signs, animations and shots. `create`
 * sets the card's data and then runs `init`, which builds the parts while the figure is still
 * loading, so much of the code has to work with a null `avatar`. An attack picks a direction,
 * plays the animation and hands the shot to the scene with a delay that depends on the animation's
 * speed. The signs live in the scene and not under the tower's node, so moving, hiding and
 * destroying have to treat them separately.
 */
import { textOutline } from "@/art/style";
import {
  addNode,
  type Color,
  Component,
  call,
  delay,
  easeOut,
  fadeTo,
  Label,
  moveBy,
  Node,
  parallel,
  runAction,
  type Skeleton,
  scaleBy,
  sequence,
  type Vec2,
} from "@/engine";
import { CreateSpineFromPool, PutToSpinePool } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Bullet, type RangeAtkData } from "./Bullet";
import {
  AnimationDirection,
  AnimationType,
  EffectYDNReflect,
  FightZIndex,
  getAnimationDirection,
  MaxTowerCompoundLv,
} from "./Config.rules";
import { Effect } from "./Effect";
import type { Enemy } from "./Enemy";
import { FightInstance } from "./FightScene";
import { LevelRings } from "./LevelRings";
import { firstShapeOf, isSniper } from "./merge.rules";
import { TowerBuffs } from "./TowerBuffs";
import { TowerCounters } from "./TowerCounters";
import { TransformCountdown } from "./TransformCountdown";

const { LEFT, LEFTTOP, LEFT_BOTTOM, RIGHT, RIGHTTOP, RIGHTBOTTOM, MAX } = AnimationDirection;

/** Figures are drawn looking to the right. */
const mirrors: Partial<Record<AnimationDirection, AnimationDirection>> = {
  [LEFT]: RIGHT,
  [LEFTTOP]: RIGHTTOP,
  [LEFT_BOTTOM]: RIGHTBOTTOM,
};

const animationNames: Partial<Record<AnimationType, string>> = {
  [AnimationType.Idle]: "idle",
  [AnimationType.Attack]: "attack",
  [AnimationType.Skill]: "skill",
  [AnimationType.Transform]: "transform",
};

/** Of the level, from the tower. */
const LEVEL_PLACE: Vec2 = { x: 32, y: -25 };

/** A card on a cell of the board. What it does, the server decides; this shows it. */
export class Tower extends Component {
  /** The card's row. */
  Table!: tab.CardTable;
  /** Of the card in its owner's deck. */
  cardLv = 1;
  /**
   * `setStrengthLv` only stores it; `setStrength` also refreshes the counters.
   */
  strengthLv = 0;
  skinId = 0;
  /** The server's id; 0 until it has confirmed the tower. */
  InstanceId = 0;
  /** The player's command that brought it, if it shows ahead of the server; else 0. */
  cmdId = 0;
  PlayerTag = 0;
  isBottom = false;
  /** A sniper that has been given another tower. */
  isSniping = false;
  /** Seconds between two attacks, where the server changed it; long attacks are played faster. */
  finnalAtkDuration = 0;

  readonly buffs = new TowerBuffs(this);
  /**
   * Set by `init`, which placeholders skip. Methods that go through it, such as `setCompoundLv`,
   * therefore need a tower from `create`.
   */
  transform!: TransformCountdown;
  private readonly rings = new LevelRings(this);
  /** Placeholders have none. */
  private counters: TowerCounters | null = null;

  /** How often it was merged, and 1. */
  protected level = 1;
  /**
   * Kept because the figure has to go back to the pool under the id it was taken with.
   */
  private spineId = 0;
  private avatar: Skeleton | null = null;
  /** Turns the figure round without touching its own scale. */
  private holder: Node | null = null;
  /**
   * In order of preference. `MAX` stands for the animation without a direction in its name.
   */
  private directions: readonly AnimationDirection[] = [LEFT, MAX];
  private currentAnimType: AnimationType | null = null;
  private inOtherShape = false;
  /**
   * Stays -1 until the tower is given a cell.
   */
  private groundIndex = -1;
  private lblCompound: Label | null = null;
  /** What has to be read: it stands above all figures, so it isn't on the tower itself. */
  private signs: Node | null = null;
  private permanentEffect: Effect | null = null;
  /**
   * Lies in the scene and not under the tower, so `onDestroy` has to remove it.
   */
  private appearEffect: Effect | null = null;

  /** Null for a card without a row. */
  static create(
    cardId: number,
    level: number,
    instanceId: number,
    cardLv = 1,
    skinId = 0,
  ): Tower | null {
    const table = tab.Data.CardTableByID.getValue(cardId);
    if (!table) {
      console.log("cannot find CardTable by id", cardId);
      return null;
    }
    const tower = new Node().add(Tower);
    tower.Table = table;
    tower.InstanceId = instanceId;
    tower.cardLv = cardLv;
    tower.skinId = skinId;
    // Has to come last: `init` reads `Table` and `skinId`.
    tower.init(level);
    return tower;
  }

  private init(level: number): void {
    const { SpineID, PermanentEffect } = this.Table;
    // A skin without a row, or with a `SpineID` of 0, falls back to the card's own figure.
    this.spineId = tab.Data.SkinTableByID.getValue(this.skinId)?.SpineID || SpineID;
    this.level = level;
    // Not awaited: the lines below run before the figure is there, and `loadAvatar` catches up
    // with what they have set.
    this.loadAvatar();
    this.addLevelLabel();
    this.transform = new TransformCountdown(this);
    this.counters = new TowerCounters(this);
    // Needs the label and `transform` from the lines above, since it writes the one and refreshes
    // the other.
    this.setCompoundLv(level);
    if (PermanentEffect > 0) {
      this.permanentEffect = Effect.create(PermanentEffect);
      this.node.addChild(this.permanentEffect.node);
    }
  }

  private async loadAvatar(): Promise<void> {
    const avatar = await CreateSpineFromPool(this.spineId);
    // The tower may be gone by the time the figure arrives. The figure then goes straight back to
    // the pool.
    if (!this.valid) {
      PutToSpinePool(this.spineId, avatar);
      return;
    }
    this.holder = addNode(this.node);
    this.holder.addChild(avatar.node);
    // Lifts the holder onto the rings that are there already: at level 4 there are three, so it
    // stands at 3 × 5.5 = 16.5.
    this.rings.carry(this.holder);
    this.avatar = avatar;
    // `setColor` may have been called during loading, when only the node and the rings could take
    // the color.
    avatar.node.color = this.node.color;
    avatar.whenStarted = (animation) => {
      // An attack may have been sped up; the idle animation that follows it must not keep that
      // speed.
      if (animation.startsWith("idle")) avatar.timeScale = 1;
    };
    this.setAnimation(AnimationType.Idle, true);
  }

  private addLevelLabel(): void {
    this.signs = new Node();
    const label = addNode(this.signs, LEVEL_PLACE).add(Label);
    label.setStyle({ fontSize: 26, lineHeight: 26, bold: true, outline: textOutline });
    // Under the scene's text layer the signs don't follow the tower by themselves; `setPosition`
    // and `moveTo` keep the two together.
    FightInstance?.addTextNode(this.signs, 999);
    this.lblCompound = label;
  }

  /** A tower that is going takes no more. */
  addSign(sign: Node): void {
    if (this.signs) this.signs.addChild(sign);
    else sign.destroy();
  }

  /** Over the signs of all others. */
  addBubble(bubble: Node): void {
    this.addSign(bubble);
    if (this.signs) this.signs.zIndex = 1000;
  }

  get CardId(): number {
    return this.Table.ID;
  }

  get Level(): number {
    return this.level;
  }

  get CompoundType(): tab.CompoundType {
    return this.Table.CompoundType;
  }

  /** Null until it has been loaded. */
  get Avatar(): Skeleton | null {
    return this.avatar;
  }

  get AnimType(): AnimationType | null {
    return this.currentAnimType;
  }

  /** Shows it in its other shape, or in its first one again. */
  set TransformAnotherAvata(other: boolean) {
    // Changes only the names that are looked up from now on. What is playing goes on until the
    // next animation is started.
    this.inOtherShape = other;
  }

  // --- What its card can do ---

  hasAttackSkill(): boolean {
    return this.Table.AttackSkill > 0;
  }

  getAttackSkill(): tab.SkillTable | null {
    return tab.Data.SkillTableByID.getValue(this.Table.AttackSkill) ?? null;
  }

  /** What it does when another tower is merged into it. */
  getCompoundSkill(pvp = true): tab.SkillTable | null {
    const { PvpCompoundSkill, CooperationSkill } = this.Table;
    return tab.Data.SkillTableByID.getValue(pvp ? PvpCompoundSkill : CooperationSkill) ?? null;
  }

  isSniper(): boolean {
    // This is the imported rule, not a call of the method itself.
    return isSniper(this.Table);
  }

  isTransform(): boolean {
    return this.Table.TransformSkill > 0;
  }

  get isFreezing(): boolean {
    return this.buffs.isFreezing;
  }

  /** How many levels it adds to a tower that it is merged into. */
  AddCompoundLv(): number {
    return this.Table.CompoundEffect;
  }

  /** The shape in which all of its shapes count as one card. */
  getFirstAwakenCard(): number {
    return firstShapeOf(this.Table);
  }

  // --- Its place ---

  setPosition(place: Vec2): void {
    this.node.position = place;
    this.signs?.setPosition(place.x, place.y);
  }

  /** Moves there with its signs. */
  moveTo(place: Vec2, seconds: number): void {
    // One offset serves both nodes, which have different parents.
    const by = { x: place.x - this.node.x, y: place.y - this.node.y };
    runAction(this.node, moveBy(seconds, by));
    if (this.signs) runAction(this.signs, moveBy(seconds, by));
  }

  setTowerGroundIndex(index: number): void {
    this.groundIndex = index;
  }

  getTowerGroundIndex(): number {
    return this.groundIndex;
  }

  setColor(color: Color): void {
    // The node also keeps the color for parts that come later: `loadAvatar` and new rings read it
    // from here.
    this.node.color = color;
    this.rings.setColor(color);
    if (this.avatar) this.avatar.node.color = color;
  }

  // --- Levels and counters ---

  setCompoundLv(level: number): void {
    // Levels above the maximum are cut off, and the label, rings and counters below all work from
    // the level that was kept.
    this.level = Math.min(level, MaxTowerCompoundLv);
    if (this.lblCompound) this.lblCompound.text = this.level;
    this.rings.show(this.level);
    this.transform.refresh();
    this.counters?.refreshFlameGain();
    this.counters?.setBlackHoleAbsorbNumber();
  }

  setStrengthLv(level: number): void {
    this.strengthLv = level;
  }

  setStrength(level: number): void {
    this.strengthLv = level;
    this.counters?.refreshSameLvDamageUp();
  }

  setSameCount(count: number): void {
    this.counters?.setSameCount(count);
  }

  setSameLvDamageUp(count: number): void {
    this.counters?.setSameLvDamageUp(count);
  }

  setBlackHoleAbsorbNumber(count: number): void {
    this.counters?.setBlackHoleAbsorbNumber(count);
  }

  /** Both in milliseconds. */
  setCountdown(countdown: number, duration: number): void {
    this.transform.setCountdown(countdown, duration);
  }

  /** Both in seconds. */
  CreateTransFormTimeAndStart(countdown: number, total: number): void {
    this.transform.start(countdown, total);
  }

  // --- Buffs ---

  AddBuff(buff: proto.SingleBuffData): void {
    this.buffs.add(buff);
  }

  ClearBuff(): void {
    this.buffs.clear();
  }

  clearBuffSleep(): void {
    this.buffs.clearTimer();
  }

  updateTowerGrideNodeColor(color: tab.FloorBufferColor): void {
    this.buffs.colorFloor(color);
  }

  atkValueChange(before: number, after: number): boolean {
    return this.tellRise(before, after, "攻击增加");
  }

  speedValueChange(before: number, after: number): boolean {
    return this.tellRise(before, after, "攻速增加");
  }

  critValueChange(before: number, after: number): boolean {
    return this.tellRise(before, after, "暴击伤害增加");
  }

  critrateValueChange(before: number, after: number): boolean {
    return this.tellRise(before, after, "暴击率增加");
  }

  private tellRise(before: number, after: number, text: string): boolean {
    // Only a rise is told. An equal or lower value shows nothing and answers false.
    if (after <= before) return false;
    this.createActionLable(text);
    return true;
  }

  /** A text that rises from the tower. */
  createActionLable(text: string): void {
    if (!this.valid) return;
    const label = addNode(this.node, { y: 27, z: 1, color: "#50fa64" }).add(Label);
    label.setStyle({ fontSize: 16, lineHeight: 16, outline: { color: "#000000", width: 2 } });
    label.text = text;
    const end = call(() => label.node.destroy());
    const fade = parallel(fadeTo(0.08, 0), moveBy(0.08, { y: 18 }));
    // The text stands for 0.5 seconds, rises for 0.5 and fades for 0.08, so it is gone after 1.08
    // seconds, 38 higher than it began.
    runAction(label.node, sequence(delay(0.5), moveBy(0.5, { y: 20 }), fade, end));
  }

  // --- Animations ---

  calculateDirection(target: Vec2): void {
    // The choice stays until the next call, so later animations keep facing the last target.
    this.directions = getAnimationDirection(this.node.position, target);
  }

  /** Answers how many seconds it takes; 0 when the figure can't do it. */
  setAnimation(type: AnimationType, loop: boolean): number {
    const { avatar } = this;
    if (!avatar) return 0;
    const choice = this.getFixedAnimationName(type);
    if (!choice) {
      console.log("cannot find anim name by type", type);
      return 0;
    }
    // Drops the speed of an earlier attack before the new one is measured.
    avatar.timeScale = 1;
    avatar.play(choice.name, loop);
    // Everything but idle is followed by idle. `currentAnimType` isn't told of that change and
    // keeps the type that was last asked for.
    if (type !== AnimationType.Idle) this.idleAfterwards(avatar);
    this.turnArround(choice.mirrored);
    const cycle = this.finnalAtkDuration;
    // Attacks are sped up but never slowed down: one of 1 second with a cycle of 0.4 plays at 2.5
    // times the speed, while a cycle of 2 leaves it as it is.
    if (type === AnimationType.Attack && cycle > 0 && cycle < choice.duration) {
      avatar.timeScale = choice.duration / cycle;
    }
    this.currentAnimType = type;
    // The length at normal speed, even if the attack plays faster.
    return choice.duration;
  }

  private idleAfterwards(avatar: Skeleton): void {
    // Drawn to the right like all figures; the holder stays mirrored, so the tower keeps the side
    // it faced.
    const idle = this.getAnimationName(AnimationType.Idle, RIGHT);
    if (!this.inOtherShape) {
      avatar.queue(idle, true);
      return;
    }
    avatar.whenCompleted = () => {
      // Cleared first, or the looping idle would start itself again at the end of each round.
      avatar.whenCompleted = null;
      avatar.play(idle, true);
    };
  }

  /** The best one that the figure has. */
  getFixedAnimationName(
    type: AnimationType,
  ): { name: string; mirrored: boolean; duration: number } | null {
    // With `LEFT` and `MAX`, the animation for `RIGHT` is tried first, to be mirrored. If the
    // figure lacks it, the one without a direction is taken and not mirrored.
    for (const direction of this.directions) {
      const drawn = mirrors[direction] ?? direction;
      const name = this.getAnimationName(type, drawn);
      if (!this.avatar?.has(name)) continue;
      return { name, mirrored: drawn !== direction, duration: this.avatar.durationOf(name) };
    }
    return null;
  }

  getAnimationName(type: AnimationType, direction: AnimationDirection): string {
    let name = animationNames[type] ?? "";
    // The changes add up in this order: a boosted attack in the other shape becomes
    // "trans_attackB", and a direction is put behind that. Skill and transform keep their names in
    // both shapes.
    if (type === AnimationType.Attack && this.buffs.isCriticalBoosted) name = "attackB";
    const changes = type === AnimationType.Attack || type === AnimationType.Idle;
    if (this.inOtherShape && changes) name = `trans_${name}`;
    return direction === MAX ? name : `${name}_${direction}`;
  }

  private turnArround(mirrored: boolean): void {
    if (this.holder && !this.Table.NoFlipX) this.holder.scaleX = mirrored ? -1 : 1;
  }

  // --- Shots ---

  /** Where its shots set out. */
  getBulletPos(): Vec2 {
    const muzzle = this.avatar?.nodeAt("gongji");
    // Without a figure, or without that point on it, shots set out from the tower's own position.
    if (!muzzle || !this.holder) return this.node.position;
    const { x, y } = muzzle.toWorld();
    const { BulletX, BulletY } = this.Table;
    // The sideways offset turns with the figure: a `BulletX` of 10 counts as -10 when it is
    // mirrored. The height is the same for both.
    return { x: x + BulletX * this.holder.scaleX, y: y + BulletY };
  }

  /** Seconds from the beginning of an attack until the shot leaves. */
  private get shotDelay(): number {
    // The table has milliseconds at normal speed. 300 at double speed gives 0.15 seconds. Read it
    // after `setAnimation`, which sets the speed.
    return this.Table.BulletDuration / 1000 / (this.avatar?.timeScale || 1);
  }

  AttackEnemy(
    enemy: Enemy,
    damage: number,
    isCritical: boolean,
    buff: proto.EnemyBuffData | null | undefined,
    skillId = 0,
  ): void {
    this.calculateDirection(enemy.node.position);
    this.setAnimation(AnimationType.Attack, false);
    // A `skillId` of 0 means the card's own attack.
    const skill = skillId || this.Table.AttackSkill;
    const from = this.node.position;
    const hit = [damage, isCritical, buff] as const;
    FightInstance?.addBulletLater(this.shotDelay, this, skill, from, enemy.node, ...hit);
  }

  AttackRangeEnemies(center: Enemy, radius: number, hits: readonly RangeAtkData[]): void {
    this.calculateDirection(center.node.position);
    this.setAnimation(AnimationType.Attack, false);
    // One shot stands for all hits, so the first one names the skill. With no hits, or a skill of
    // 0, it is the card's own.
    const skill = hits[0]?.skillID || this.Table.AttackSkill;
    const from = this.node.position;
    FightInstance?.addBulletRangeAtkLater(this.shotDelay, this, skill, from, center, radius, hits);
  }

  AttackAllEnemies(hits: readonly proto.FightAttackData[]): void {
    // There is no single target to turn to, so the last direction is kept.
    this.setAnimation(AnimationType.Attack, false);
    const { AttackSkill } = this.Table;
    FightInstance?.addBulletAllAtkLater(this.shotDelay, AttackSkill, this.node.position, hits);
  }

  SnipingPos(target: Vec2): void {
    const skill = this.getCompoundSkill();
    // A card without such a skill, or whose skill has no bullet effect, shows no shot.
    if (skill && skill.BulletEffectID > 0) this.shootAt(target, skill.ID);
  }

  ReflectPos(target: Vec2): void {
    // Unlike the sniper's shot, which passes 0, this one is given a flying time of 2 seconds.
    this.shootAt(target, EffectYDNReflect, 2);
  }

  private shootAt(target: Vec2, skillId: number, seconds = 0): void {
    const bullet = Bullet.create(skillId, 0, false, -1);
    bullet.setStraightFlyTime(seconds);
    FightInstance?.bulletNode.addChild(bullet.node, FightZIndex.Bullet);
    bullet.runPos(this.getBulletPos(), target);
  }

  // --- Coming and going ---

  /** Keeps it from being seen, until `showAppear`. */
  hide(): void {
    this.node.setScale(0);
    // The signs aren't under the node, so its scale doesn't hide them.
    if (this.signs) this.signs.opacity = 0;
  }

  showAppear(seconds: number): void {
    this.node.setScale(1);
    // Either may be missing: the figure while it loads, the signs once they are removed.
    for (const part of [this.avatar?.node, this.signs]) {
      if (!part) continue;
      part.opacity = 0;
      runAction(part, easeOut(4, fadeTo(seconds, 255)));
    }
    this.rings.appear(seconds);
    const { AppearEffect } = this.Table;
    if (AppearEffect <= 0) return;
    this.appearEffect = FightInstance?.addEffect(AppearEffect, this.node.position) ?? null;
  }

  /**
   * Signs, rings and the lasting effect go at once; the figure then takes 0.4 seconds to stretch,
   * rise and fade. The tower isn't destroyed here, `done` is only told that the show is over.
   */
  showDisappear(done: () => void): void {
    this.permanentEffect?.node.destroy();
    this.removeSigns();
    // Level 0 removes every ring and lets the holder down to the ground.
    this.rings.show(0);
    if (!this.avatar) {
      // With no figure to animate, the caller is answered immediately.
      done();
      return;
    }
    this.setAnimation(AnimationType.Idle, true);
    const vanish = parallel(moveBy(0.1, { y: 150 }), sequence(delay(0.05), fadeTo(0.05, 0)));
    runAction(
      this.avatar.node,
      sequence(scaleBy(0.2, 1.5, 0.25), scaleBy(0.1, 0.15, 4), vanish, call(done)),
    );
  }

  private removeSigns(): void {
    this.signs?.destroy();
    // From here on `addSign` destroys what it is given, and `setCompoundLv` writes no label.
    this.signs = null;
    this.lblCompound = null;
  }

  override onDestroy(): void {
    // The figure belongs to the pool and is handed back, not destroyed with the tower.
    if (this.avatar?.valid) PutToSpinePool(this.spineId, this.avatar);
    this.avatar = null;
    if (this.appearEffect?.valid) this.appearEffect.node.destroy();
    // The signs hang in the scene and would outlive the tower.
    this.removeSigns();
  }
}

/** Keeps a cell for a tower that only the server can make. It shows nothing. */
export class TowerPlaceholder extends Tower {
  static make(cardId: number, level: number): TowerPlaceholder | null {
    const table = tab.Data.CardTableByID.getValue(cardId);
    if (!table) return null;
    const placeholder = new Node().add(TowerPlaceholder);
    placeholder.Table = table;
    // Set directly, since `init` and `setCompoundLv` would build or need the parts that a
    // placeholder goes without. With no figure, `setAnimation` answers 0.
    placeholder.level = level;
    return placeholder;
  }
}
