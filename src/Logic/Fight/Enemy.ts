/*
 * Puts an enemy on the board, walks it along a path and shows its buffs, hits, shield and death.
 * The attributes are there at once, while body and health bar load on their own, so the code that
 * uses them allows for their absence and brings a late body up to date. Hits pass through
 * changeHp, which lowers shield and health and then refreshes bar, number and sound. Death gives
 * out the mana, runs the callbacks and destroys the node a second later, which returns the body to
 * its pool.
 */
import {
  type ClipPlayer,
  type Color,
  Component,
  call,
  distance,
  fadeTo,
  findAction,
  MAX_Z_ORDER,
  moveTo,
  Node,
  type RunningAction,
  runAction,
  type Skeleton,
  sequence,
  stopActions,
  type Vec2,
} from "@/engine";
import {
  CreateEnemyAniFromPool,
  CreateSpine,
  CreateSpineFromPool,
  LoadPreNode,
  PutToEnemyAniPool,
  PutToSpinePool,
} from "@/Logic/Utils/GameUtils";
import { PlaySound } from "@/Logic/Utils/Sound";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import {
  AnimationType,
  BuffEnemySpeedUpID,
  FightDropMoneyEffectID,
  FightZIndex,
  getZIndexWithPos,
  PoisonExplosionEid,
} from "./Config.rules";
import { FollowNode, ProgressFromTo } from "./CustomActions";
import { damageNumber } from "./damageNumber";
import type { EnemyAttr } from "./EnemyAttr";
import { FightMsgManager } from "./FightMsgManager";
import { FightInstance } from "./FightScene";
import { HpBar } from "./HpBar";
import { paceAfter, slowOf } from "./pace.rules";

const { EnemyType, BuffType } = tab;

/** The tag of the walk among the actions of the node. */
const WALK = 100;

const WHITE: Color = "#ffffff";
const SLOWED: Color = "#8c8cff";
const POISONED: Color = "#a442e9";

/** One that was reported dead waits this long for the hit that kills it. */
const LAST_SECONDS = 4;

const animationNames: Partial<Record<AnimationType, string>> = {
  [AnimationType.Walk]: "walk_0",
  [AnimationType.Die]: "die_0",
  [AnimationType.Skill]: "skill_call_0",
  [AnimationType.Appear]: "appear_0",
  [AnimationType.Transform]: "transformation",
  [AnimationType.Idle]: "idle_0",
  [AnimationType.Attack]: "attack",
  [AnimationType.SkillA]: "skill",
};

const ORIGIN: Vec2 = { x: 0, y: 0 };

/** How far a figure stands beside the line that its node walks on: a heap can be told apart. */
function besideLine(instanceId: number): Vec2 {
  // Derived from the id alone, so an enemy gets the same place each time. Id 1 gives x = 30 *
  // (0.618 - 0.5) = 3.54 and y = 24 * (0.755 - 0.5) = 6.12; x stays within 15 of the line and y
  // within 12.
  const scattered = (step: number) => ((instanceId * step) % 1) - 0.5;
  return { x: 30 * scattered(0.618), y: 24 * scattered(0.755) };
}

type Hits = readonly Pick<proto.FightAttackData, "enmeyId" | "damage" | "isCritical">[];

/** More would fill too fast to be seen. */
const MOST_LAYERS = 20;

/** A walker on one of the paths. What becomes of it, the server decides; this shows it. */
export class Enemy extends Component {
  InstanceId = 0;
  TableID = 0;
  /** Whose path it walks. */
  PlayerTag = -1;
  private attr: EnemyAttr = { Hp: 0, MaxHp: 0, progressHp: 0, WalkSpeed: 1, Mana: 0 };
  shield = 0;
  private isBoss = false;
  /**
   * Set only when the skeleton has loaded; until then it is false for a raid's boss, too.
   */
  isPveBoss = false;

  private avatar: Skeleton | null = null;
  /** The body of those that have no skeleton. */
  private avatarAnim: ClipPlayer | null = null;
  private avatarPromise: Promise<void> = Promise.resolve();
  private hpBar: HpBar | null = null;
  private hpNumPosY = 0;
  private speedupSpine: Skeleton | null = null;
  private aside = ORIGIN;
  /** The next number stands beside the last ones, which are still there. */
  private hits = 0;

  pathLen = 0;
  private walkFinish = false;
  private escaped = false;
  private reachedCallback: (() => void) | null = null;
  private dying = false;
  private extraMana = 0;
  private dieCallback: (() => void)[] = [];

  /** 1 while walking, 0 while held. */
  private nativeSpeed = 1;
  /** What buffs make of it. */
  private influenceSpeed = 1;

  /**
   * Gives null for an unknown table id, where Effect.create throws. A speed of 0 means the one in
   * the table.
   */
  static create(
    tableId: number,
    instanceId: number,
    hp: number,
    mana: number,
    speed = 0,
  ): Enemy | null {
    const row = tab.Data.EnemyTableByID.getValue(tableId);
    if (!row) {
      console.log("cannot find EnemyTable by id", tableId);
      return null;
    }
    const enemy = new Node().add(Enemy);
    enemy.init(row, instanceId, hp, mana, speed);
    return enemy;
  }

  private init(
    row: tab.EnemyTable,
    instanceId: number,
    hp: number,
    mana: number,
    speed: number,
  ): void {
    this.InstanceId = instanceId;
    this.TableID = row.ID;
    this.isBoss = row.Type === EnemyType.EnemyType_Boss;
    // The world boss's bar has five layers, so 1000 health makes layers of 200.
    this.attr = {
      Hp: hp,
      MaxHp: hp,
      progressHp: hp / 5,
      WalkSpeed: speed || row.Speed,
      Mana: mana,
    };
    if (row.Type === EnemyType.EnemyType_Normal) this.aside = besideLine(instanceId);
    // Holds until the bar has loaded, and for good where none is loaded, as for a raid's boss.
    this.hpNumPosY = row.HpBarY + 12;
    this.avatarPromise = this.loadBody(row);
    if (row.Type !== EnemyType.EnemyType_RaidBoss) this.loadBar(row);
  }

  private get row(): tab.EnemyTable | undefined {
    return tab.Data.EnemyTableByID.getValue(this.TableID);
  }

  private async loadBody({ FrameAnim, SpineID, Type }: tab.EnemyTable): Promise<void> {
    // A row that names a frame animation gets a clip player as its body, and its SpineID isn't
    // used.
    if (FrameAnim !== "") {
      const body = await CreateEnemyAniFromPool(FrameAnim);
      if (!body) return;
      // It may have died or gone while the body was loading. An unused body goes back at once,
      // since removeAvatar returns only what the fields hold.
      if (this.isAlive()) {
        this.avatarAnim = body;
        this.addPart(body.node, ORIGIN);
        body.play();
        this.showBuffs();
      } else PutToEnemyAniPool(FrameAnim, body);
      return;
    }
    const body = await CreateSpineFromPool(SpineID);
    if (!this.isAlive()) {
      PutToSpinePool(SpineID, body);
      return;
    }
    this.avatar = body;
    // The skeleton keeps the offset it came with, and addPart puts the sideways shift on top.
    this.addPart(body.node, body.node.position);
    this.isPveBoss = Type === EnemyType.EnemyType_RaidBoss;
    this.setAnimation(this.isPveBoss ? AnimationType.Idle : AnimationType.Walk, true);
    this.showBuffs();
  }

  /** On a body that came later than they did. */
  private showBuffs(): void {
    this.setSpeed(this.influenceSpeed);
    this.setColor(this.node.color);
  }

  private async loadBar(row: tab.EnemyTable): Promise<void> {
    const bar = await LoadPreNode(this.isBoss ? "prefab/HpBarBoss" : "prefab/HpBar", HpBar);
    if (!bar || !this.valid) return;
    // The bar stays hidden until the first hit, healing or shield shows it.
    bar.node.active = false;
    bar.node.setScale(row.HpBarScaleX, row.HpBarScaleY);
    this.addPart(bar.node, { x: row.HpBarX, y: row.HpBarY }, MAX_Z_ORDER);
    this.hpBar = bar;
    this.hpNumPosY = row.HpBarY + bar.node.height;
  }

  private addPart(part: Node, { x, y }: Vec2, z = 0): void {
    part.setPosition(x + this.aside.x, y + this.aside.y);
    this.node.addChild(part, z);
  }

  get Attr(): EnemyAttr {
    return this.attr;
  }

  get IsBoss(): boolean {
    return this.isBoss;
  }

  /**
   * One marked by setDying still counts as alive until its health is 0, so the last hit can reach
   * it. While the body fades it no longer does, though the node is still valid.
   */
  isAlive(): boolean {
    return this.valid && this.attr.Hp > 0;
  }

  /**
   * Not the boss of a raid, whose type is another and leaves isBoss false.
   */
  isWorldBoss(): boolean {
    return this.isBoss && FightMsgManager.Instance.fightType === proto.FightType.SinglePve;
  }

  /** Completes when its body is there. */
  waitAvatarCreated(): Promise<void> {
    return this.avatarPromise;
  }

  async getAvarta(): Promise<Node | null> {
    await this.avatarPromise;
    return this.body;
  }

  private get body(): Node | null {
    return this.avatarAnim?.node ?? this.avatar?.node ?? null;
  }

  /** What bullets aim at. */
  getBulletPos(): Vec2 {
    return this.node.position;
  }

  // --- Walking ---

  /** `progress`: the share of the way that lies behind it already. */
  walkByPath(points: readonly Vec2[], reached: () => void, progress = 0): void {
    const [start, ...stops] = points;
    if (!start) return;
    this.node.position = start;
    this.reachedCallback = reached;
    this.walkFinish = false;
    let from = start;
    // Each stretch takes its length divided by the speed, so the pace is even and a share of the
    // time is the same share of the way. Stretches of 100 and 200 at speed 50 take 2 and 4
    // seconds; a progress of 0.5 starts at 3 seconds, 50 into the second stretch.
    const moves = stops.map((to) => {
      const length = distance(from, to);
      from = to;
      this.pathLen += length;
      return moveTo(length / this.attr.WalkSpeed, to);
    });
    // The callback needs both arrival and escape, and whichever comes second calls it. One that
    // arrives first stands at the end until escape is called.
    const arrive = call(() => {
      this.walkFinish = true;
      if (this.escaped) this.reachedCallback?.();
    });
    runAction(this.node, sequence(...moves, arrive), { tag: WALK, startAt: progress });
  }

  getWalkAction(): RunningAction | null {
    return findAction(this.node, WALK);
  }

  /** The server has it escaped; it goes when it has arrived, too. */
  escape(): void {
    this.escaped = true;
    if (this.walkFinish) this.reachedCallback?.();
  }

  isEscaped(): boolean {
    return this.escaped;
  }

  /**
   * The walk goes on at speed 0 instead of being stopped, so a buff that comes meanwhile changes
   * the factor without setting the enemy in motion.
   */
  pauseWalk(): void {
    this.nativeSpeed = 0;
    this.setSpeed(this.influenceSpeed);
  }

  resumeWalk(): void {
    this.nativeSpeed = 1;
    this.setSpeed(this.influenceSpeed);
  }

  /**
   * The factor is kept even without a body or a walk, for showBuffs and resumeWalk to apply later.
   * Only the walk is multiplied by nativeSpeed: held with a factor of 0.5, the enemy stands still
   * while its animation plays at half speed.
   */
  setSpeed(factor: number): void {
    this.influenceSpeed = factor;
    const walk = this.getWalkAction();
    if (walk) walk.speed = this.nativeSpeed * factor;
    if (this.avatar) this.avatar.timeScale = factor;
    if (this.avatarAnim) this.avatarAnim.speed = factor;
  }

  /**
   * The walk changes the position all the time, and the drawing order among enemies depends on it.
   */
  override update(): void {
    this.node.zIndex = getZIndexWithPos(FightZIndex.Enemy, this.node.position);
  }

  // --- Buffs ---

  setBuff(buff: proto.EnemyBuffData): void {
    const { buffType, duration } = buff;
    const slow = slowOf(buff);
    // The sign tells the direction: above 0 slows, below 0 speeds up. Poison is looked at
    // separately, so one buff can change the pace and poison as well.
    if (slow > 0) this.SlowWalk(slow, duration);
    else if (slow < 0) this.SpeedUpWalk(-slow, duration);
    const { BuffType_Poison, BuffType_PoisonInPond } = BuffType;
    if (buffType === BuffType_Poison || buffType === BuffType_PoisonInPond) this.Poison(duration);
  }

  /** Of several, the strongest holds; each puts off the end of them all. `duration`: milliseconds. */
  SlowWalk(percent: number, duration: number): void {
    // At 100 percent the enemy would stand still, which is left to pauseWalk.
    if (percent <= 0 || percent >= 100) return;
    this.setSpeed(paceAfter(this.influenceSpeed, percent));
    this.setColor(SLOWED);
    this.recoverIn(duration, this.recoverSlow, this.recoverColor);
  }

  /**
   * Shares the factor and its recovery with SlowWalk, so the later of the two decides when both
   * end. The colour is left alone.
   */
  SpeedUpWalk(percent: number, duration: number): void {
    if (percent <= 0) return;
    this.setSpeed(paceAfter(this.influenceSpeed, -percent));
    this.recoverIn(duration, this.recoverSlow);
    if (!this.speedupSpine?.valid) this.showSpeedUp(duration);
  }

  private async showSpeedUp(duration: number): Promise<void> {
    const mark = await CreateSpine(BuffEnemySpeedUpID);
    if (!this.valid || this.speedupSpine?.valid) return;
    this.speedupSpine = mark;
    mark.play("idle", true);
    this.addPart(mark.node, mark.node.position, -1);
    if (duration > 0) this.scheduleOnce(() => mark.node.destroy(), duration / 1000);
  }

  /**
   * Shares the colour with SlowWalk: the later one sets it and decides when it turns white again.
   * The pace isn't touched.
   */
  Poison(duration: number): void {
    this.setColor(POISONED);
    this.recoverIn(duration, this.recoverColor);
  }

  private recoverIn(duration: number, ...recoveries: (() => void)[]): void {
    for (const recover of recoveries) {
      // Taking back the pending recovery starts the time anew: 2000 ms, renewed after one second,
      // end three seconds after the first buff. With a duration of 0 nothing new is scheduled, and
      // the effect stays until another buff ends it.
      this.unschedule(recover);
      if (duration > 0) this.scheduleOnce(recover, duration / 1000);
    }
  }

  /**
   * A field holding one function for each enemy, because unschedule must be given the very
   * function that was scheduled.
   */
  private readonly recoverSlow = () => {
    if (this.isAlive()) this.setSpeed(1);
  };

  private readonly recoverColor = () => {
    if (this.isAlive()) this.setColor(WHITE);
  };

  setColor(color: Color): void {
    this.node.color = color;
    if (this.body) this.body.color = color;
  }

  // --- Hits ---

  /** Negative for damage, which shields take first. */
  changeHp(change: number, isCritical = false): void {
    if (change === 0 || !this.isAlive()) return;
    const { attr } = this;
    // With a shield of 30, a change of -50 uses up the shield and takes 20 from the health.
    // Healing leaves the shield alone and stops at MaxHp.
    const absorbed = change < 0 ? Math.min(this.shield, -change) : 0;
    this.shield -= absorbed;
    attr.Hp = Math.min(attr.Hp + change + absorbed, attr.MaxHp);
    if (attr.Hp <= 0) {
      attr.Hp = 0;
      this.die();
    }
    // Comes after die, so the bar of a skeleton stands empty for the 0.15 seconds until leaveBody
    // has it removed.
    this.showHpBar();
    // The number is the whole damage, including what the shield took.
    this.showDamageNum(-change, isCritical);
    FightInstance?.PlayAttackSound(isCritical);
    this.reportHealth();
  }

  /** That of a raid's boss shows beside the board. */
  private reportHealth(): void {
    const { Hp, MaxHp } = this.attr;
    if (this.row?.Type === EnemyType.EnemyType_RaidBoss) FightInstance?.changePveBossHp(Hp / MaxHp);
  }

  setExplosion({ attacks, rangeScale }: proto.FightEvtPoisonExplosion): void {
    this.applyHits(attacks);
    const effect = FightInstance?.addEffect(PoisonExplosionEid, this.node.position);
    effect?.node.setScale(rangeScale);
  }

  setSplash({ attacks }: proto.FightEvtSplashAttackEnemies): void {
    this.applyHits(attacks);
  }

  /**
   * The hits may fall on other enemies than this one. Those that the scene no longer finds are
   * passed over.
   */
  private applyHits(hits: Hits): void {
    for (const { enmeyId, damage, isCritical } of hits) {
      FightInstance?.getEnemyByInstanceID(enmeyId)?.changeHp(-damage, isCritical);
    }
  }

  showHpBar(): void {
    const { hpBar, shield } = this;
    if (!hpBar?.valid) return;
    const { Hp, MaxHp, progressHp } = this.attr;
    hpBar.node.active = true;
    if (this.isWorldBoss()) {
      const layers = (Hp + shield) / progressHp;
      // Rounded up less one, so that a full layer shows as full and not as the next one empty.
      // With layers of 200, 500 health is 2.5 layers, index 2 and half filled; 1000 is index 4 and
      // full.
      const index = Math.max(0, Math.ceil(layers) - 1);
      hpBar.setBarIndex(index);
      hpBar.progress = layers - index;
    } else if (shield > 0) {
      // Index 0 is the health itself, and the shield's layers start at 1. A shield of 250 on 100
      // MaxHp shows index 3, half filled.
      hpBar.setBarIndex(Math.floor(shield / MaxHp) + 1);
      hpBar.progress = Math.floor(shield % MaxHp) / MaxHp;
    } else {
      hpBar.setBarIndex(0);
      hpBar.progress = Hp / MaxHp;
    }
  }

  hideHpBar(delay: number): void {
    this.scheduleOnce(() => {
      this.hpBar?.node.destroy();
      this.hpBar = null;
    }, delay);
  }

  /** `duration`: seconds that the bar takes to fill. */
  AddShield(amount: number, duration: number): void {
    this.shield += Math.max(0, amount);
    const { hpBar, shield, attr } = this;
    if (!hpBar?.valid) return;
    hpBar.node.active = true;
    if (this.isWorldBoss()) {
      // The layers are measured anew so that health and shield together still fill five: 1000
      // MaxHp with a shield of 500 makes layers of 300.
      attr.progressHp = (shield + attr.MaxHp) / 5;
      hpBar.setBarIndex(4);
      hpBar.progress = 1;
      return;
    }
    const layers = Math.min(Math.floor(shield / attr.MaxHp), MOST_LAYERS) + 1;
    const rest = Math.floor(shield % attr.MaxHp) / attr.MaxHp;
    // The layers fill one after another and share the time. A shield of 250 on 100 MaxHp in 0.6
    // seconds fills two layers and half of a third, 0.2 seconds each.
    const fills = Array.from({ length: layers }, (_, i) => [
      call(() => hpBar.setBarIndex(i + 1)),
      ProgressFromTo(duration / layers, 0, i + 1 === layers ? 100 * rest : 100),
    ]);
    runAction(hpBar.progressBar.node, sequence(...fills.flat()));
  }

  showDamageNum(amount: number, isCritical: boolean): void {
    const scene = FightInstance;
    if (!scene?.bGameSettingShowEnemyDamage) return;
    const { x, y } = this.aside;
    // Runs through -1, 0 and 1, so three numbers in a row stand left, in the middle and right. The
    // middle one is raised, by 14.4 for an ordinary enemy, to overlap less with its neighbours.
    const column = (this.hits++ % 3) - 1;
    // Bosses are hit by all at once, and wide enough.
    const apart = this.isBoss ? 52 : 32;
    const above = column === 0 ? 0.45 * apart : 0;
    const start = { x: x + apart * column, y: y + this.hpNumPosY + above };
    const number = damageNumber(amount, isCritical, start);
    number.position = this.node.position;
    scene.addTextNode(number, 1);
    // The number isn't a child of the enemy. When the enemy's node goes, the following ends and
    // the number stays where it was.
    runAction(number, FollowNode(this.node));
  }

  // --- Death ---

  /** The server has it dead: it dies with the hit that is on its way, or soon without one. */
  setDying(extraMana: number): void {
    // A repeated report changes neither the extra mana nor the time that is left.
    if (this.dying) return;
    this.dying = true;
    this.extraMana = extraMana;
    // If the hit comes first, dieNow finds the enemy no longer alive and does nothing.
    this.scheduleOnce(() => this.dieNow(), LAST_SECONDS);
  }

  isDying(): boolean {
    return this.dying;
  }

  /** Doesn't wait for the hit. */
  dieNow(): void {
    if (!this.isAlive()) return;
    console.log(`enemy force die: insID=${this.InstanceId}, table=${this.TableID}`);
    this.attr.Hp = 0;
    this.die();
    this.reportHealth();
  }

  addDieCallback(work: () => void): void {
    this.dieCallback.push(work);
  }

  die(): void {
    if (!this.dying) return;
    // Must come before leaveBody, which starts the fade on this same node. Stopped along with the
    // walk, the fade would never reach the call that removes the enemy.
    stopActions(this.node);
    this.leaveBody();
    const scene = FightInstance;
    const { PlayerTag, extraMana, node, attr, isBoss } = this;
    scene?.addManaByTag(PlayerTag, attr.Mana);
    if (extraMana > 0) {
      scene?.addManaByTag(PlayerTag, extraMana);
      scene?.ShowAddMana(extraMana, node.position);
    }
    scene?.addEffect(FightDropMoneyEffectID, node.position);
    // Emptied before the first one runs, so no callback can run twice.
    for (const work of this.dieCallback.splice(0)) work();
    if (isBoss) {
      PlaySound("BossDead");
      Net.pushLoaclMessage(LOCAL_MESSAGE.RemoveEnemyBoss, this);
    }
    // Leaves time for the fade of 0.3 seconds or for a boss's last animation. Destroying the node
    // also gives the body back, through onDestroy.
    this.scheduleOnce(() => node.destroy(), 1);
  }

  private leaveBody(): void {
    const { avatar, node } = this;
    const remove = () => FightInstance?.removeEnemy(this);
    // Without a skeleton, or on a node that isn't shown, there is no farewell to wait for, and the
    // scene drops the enemy at once.
    if (!avatar || !node.activeInTree) {
      remove();
      return;
    }
    this.hideHpBar(0.15);
    if ((this.isBoss || this.isPveBoss) && this.hasAnimation(AnimationType.Die)) {
      // Slowed, it wouldn't be over before the node goes.
      avatar.timeScale = 1;
      avatar.whenCompleted = remove;
      avatar.play(this.getAnimationName(AnimationType.Die));
      return;
    }
    // The body freezes in its pose while it fades.
    avatar.paused = true;
    runAction(node, sequence(fadeTo(0.3, 0), call(remove)));
  }

  /** Gives the body back, to walk again as another enemy. */
  removeAvatar(): void {
    const { row, avatar, avatarAnim } = this;
    if (row && avatar?.valid) PutToSpinePool(row.SpineID, avatar);
    if (row && avatarAnim?.valid) PutToEnemyAniPool(row.FrameAnim, avatarAnim);
    // Cleared so that onDestroy, which calls this again, can't put the same body into the pool
    // twice.
    this.avatar = null;
    this.avatarAnim = null;
  }

  override onDestroy(): void {
    this.removeAvatar();
  }

  // --- Animations ---

  getAnimationName(type: AnimationType): string {
    return animationNames[type] ?? "";
  }

  /**
   * False as well while the skeleton is loading, and for bodies made of clips.
   */
  hasAnimation(type: AnimationType): boolean {
    return this.avatar?.has(this.getAnimationName(type)) ?? false;
  }

  setAnimation(type: AnimationType, loop: boolean): void {
    const { avatar } = this;
    if (!avatar) return;
    const canWalk = this.hasAnimation(AnimationType.Walk);
    const { Walk, Die, Idle } = AnimationType;
    const name = this.getAnimationName(type === Walk && !canWalk ? Idle : type);
    avatar.play(name, loop);
    // A raid's boss returns to standing after what it played. The others go back to walking after
    // a single animation, except after dying.
    if (this.isPveBoss) avatar.queue(this.getAnimationName(Idle), true);
    else if (!loop && type !== Walk && type !== Die)
      avatar.queue(this.getAnimationName(Walk), true);
  }
}
