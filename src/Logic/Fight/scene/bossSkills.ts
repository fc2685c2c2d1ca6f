/*
 * Plays out what bosses do to towers, as the server's fight events tell it. A forecast halts the
 * boss and, on the player's own side, stops merges from showing ahead of the server and stores the
 * cells aimed at. The hit event lifts all that, then goes through the tower records and exchanges
 * or lowers each tower, or leaves it be when the skill freezes. Slimes take a path of their own:
 * timers set by the forecast let the boss walk on, free the cell and launch the throw.
 */
import { textOutline } from "@/art/style";
import { addNode, bezierTo, call, distance, Label, runAction, sequence, type Vec2 } from "@/engine";
import { CreateSpine } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import {
  AnimationType,
  BossChangeCardEid,
  BossChangeWoodEid,
  FightZIndex,
  LockOnEid,
  SlimeSpineID,
} from "../Config.rules";
import type { Enemy } from "../Enemy";
import type { FightScene } from "../FightScene";
import { optionsOf } from "./towers";

const { SkillType } = tab;

type Record = proto.FightTowerData;

const sounds: Readonly<Partial<{ [T in tab.SkillType]: string }>> = {
  [SkillType.SkillType_ChangeCard]: "BossRenyuSkill",
  [SkillType.SkillType_ChangeWood]: "BossTreeSkill",
};

/** What strikes the marked cells; other skills have an effect of their own. */
const strikes: Readonly<Partial<{ [T in tab.SkillType]: number }>> = {
  [SkillType.SkillType_ChangeCard]: BossChangeCardEid,
  [SkillType.SkillType_Freezing]: BossChangeCardEid,
  [SkillType.SkillType_ChangeWood]: BossChangeWoodEid,
  [SkillType.SkillType_Sniping]: 0,
};

/** From the mark on a cell to the slime's start, and from its landing to the next merge there. */
const SLIME_STARTS = 0.5;
const SLIME_SETTLES = 0.2;

/** Bosses do something to towers: first they take aim, then it happens. */
export const bossSkills = {
  updateBossSkillForecast(this: FightScene, { bossSkillForecast }: proto.FightEvtData): void {
    if (!bossSkillForecast) return;
    const { playerTag, bossId, skillId, skillType, gridIndex, hitMs } = bossSkillForecast;
    if (this.isOwnTag(playerTag)) {
      // While this is off, CanPreCompound refuses: merges are still requested, but with command
      // number 0, and they show only when the server answers.
      this.enablePrecompound = false;
      this.aims = gridIndex;
    }
    const sound = sounds[skillType as tab.SkillType];
    if (sound) this.PlayBossSkillSound(sound);
    // A skill that the table doesn't have gives 0, which stands for no mark.
    const mark = tab.Data.SkillTableByID.getValue(skillId)?.PrepareEffectID ?? 0;
    if (skillType === SkillType.SkillType_Sniping && mark > 0) {
      for (const place of this.placesOf(playerTag, gridIndex)) {
        // The event counts in milliseconds, the mark in seconds: 1500 becomes 1.5.
        this.showMark(mark, place, hitMs / 1000);
      }
    }
    this.letCast(this.getEnemyByInstanceID(bossId));
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_BossSkillForecast);
  },

  /** It stands still meanwhile. */
  letCast(this: FightScene, boss: Enemy | null): void {
    if (!boss?.isAlive()) return;
    boss.pauseWalk();
    if (boss.hasAnimation(AnimationType.Skill)) boss.setAnimation(AnimationType.Skill, false);
  },

  // Turns cells into places on the half they belong to. A cell that the grid lacks is dropped, so
  // the answer can be shorter than the list of cells, or empty. Callers must cope with that.
  placesOf(this: FightScene, playerTag: number, cells: readonly number[]): Vec2[] {
    const isOwn = this.isOwnTag(playerTag);
    if (!isOwn && this.isMultiplePvp()) return [];
    return cells.flatMap((cell) => this.gridOf(isOwn)[cell] ?? []);
  },

  updateBossSkillHit(this: FightScene, { bossSkillHit }: proto.FightEvtData): void {
    if (!bossSkillHit) return;
    const { playerTag, bossId, skillId, skillType, gridIndex, tower: records } = bossSkillHit;
    if (this.isOwnTag(playerTag)) {
      this.enablePrecompound = true;
      this.aims = [];
    }
    const boss = this.getEnemyByInstanceID(bossId);
    // The boss may have died since the forecast, and enableBossWalk can hold back a living one.
    if (boss?.isAlive() && this.enableBossWalk) boss.resumeWalk();
    const own = tab.Data.SkillTableByID.getValue(skillId)?.HitEffectID ?? 0;
    // An entry in strikes wins even when it is 0, since `??` passes over null and undefined only.
    // So sniping plays nothing on the cells here, and its own effect goes to lowerTower instead.
    const effect = strikes[skillType as tab.SkillType] ?? own;
    if (effect > 0) {
      for (const place of this.placesOf(playerTag, gridIndex)) this.addEffect(effect, place);
    }
    for (const record of records) {
      if (skillType === SkillType.SkillType_Sniping) this.lowerTower(record, own);
      // Frozen towers stay: their buffs tell.
      else if (skillType !== SkillType.SkillType_Freezing) this.exchangeTower(record);
    }
    // The tower under the selection may be another one now, so the selection is drawn anew. A
    // negative index means that none is selected.
    if (this.selectedTowerIdx >= 0) this.showGridSelect(this.selectedTowerIdx);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_BossSkillHit);
  },

  /** At once, whatever the old one could still do. */
  exchangeTower(this: FightScene, record: Record): void {
    const { playerTag, gridIndex, cardID, towerCompound } = record;
    const isOwn = this.isOwnTag(playerTag);
    // On false the whole board has been asked for already, so this one record can be dropped.
    if (!this.isUpToDate(playerTag, gridIndex)) return;
    this.deleteTower(gridIndex, isOwn);
    this.buildTower(gridIndex, cardID, towerCompound, isOwn, optionsOf(record));
  },

  // Goes by the tower's ID and not by its cell. A tower at level 4 with a record of 3 gets the
  // effect and then its new level; one that is at 3 already gets no effect. The levels must be
  // compared before levelTower is called.
  lowerTower(this: FightScene, record: Record, effect: number): void {
    const { towerID, towerCompound, playerTag } = record;
    const tower = this.findStruck(towerID, playerTag);
    if (!tower) return;
    if (tower.Level !== towerCompound && effect > 0) this.addEffect(effect, tower.node.position);
    this.levelTower(tower, towerCompound, this.isOwnTag(playerTag));
  },

  /** What comes of the slime, the server tells when it has landed. */
  updateBossSummonSlimeForecast(this: FightScene, { slimeForecast }: proto.FightEvtData): void {
    if (!slimeForecast) return;
    const { playerTag, bossId, gridIndex, slimeMoveSecond, slimeLv, bossPauseSecond } =
      slimeForecast;
    const boss = this.getEnemyByInstanceID(bossId);
    this.letCast(boss);
    boss?.scheduleOnce(() => boss.isAlive() && boss.resumeWalk(), bossPauseSecond);
    const gate = this.isOwnTag(playerTag) ? this.enablePreArray[gridIndex] : undefined;
    // While the count is above 0, CanPreCompound refuses this cell as source and as target. Each
    // addRef needs its decRef, so both stand before the early return below. With a slimeMoveSecond
    // of 2, this hold ends after 2.2 seconds.
    gate?.addRef();
    this.scheduleOnce(() => gate?.decRef(), slimeMoveSecond + SLIME_SETTLES);
    const [place] = this.placesOf(playerTag, [gridIndex]);
    if (!place) return;
    this.showMark(LockOnEid, place, slimeMoveSecond);
    // The slime starts later than its mark, so its flight is shorter by as much: of 2 seconds 1.5
    // remain, and both end together but for the time that loading takes.
    const seconds = slimeMoveSecond - SLIME_STARTS;
    this.scheduleOnce(() => this.throwSlime(boss, place, slimeLv, seconds), SLIME_STARTS);
  },

  async throwSlime(
    this: FightScene,
    boss: Enemy | null,
    to: Vec2,
    level: number,
    seconds: number,
  ): Promise<void> {
    const slime = await CreateSpine(SlimeSpineID);
    if (!this.valid || !boss?.valid) return;
    // Read after the loading, so the slime leaves from where the boss stands by then.
    const from = boss.node.position;
    slime.node.position = from;
    this.groundNode.addChild(slime.node, FightZIndex.Effect);
    // The label hangs on the slime's node and would be scaled with it. The inverse cancels that: a
    // scale of 0.5 gives the label 2.
    const scale = 1 / slime.node.scaleX;
    const label = addNode(slime.node, { y: -15, z: 1, scale }).add(Label);
    label.setStyle({ fontSize: 20, lineHeight: 20, outline: textOutline });
    label.text = level;
    slime.play("idle_0", true);
    // Both control points of the curve lie above its ends by 0.4 of the distance, which makes the
    // throw an arc. Places 300 apart raise them by 120.
    const height = 0.4 * distance(from, to);
    const high = ({ x, y }: Vec2): Vec2 => ({ x, y: y + height });
    const flight = bezierTo(seconds, high(from), high(to), to);
    runAction(
      slime.node,
      sequence(
        flight,
        call(() => slime.node.destroy()),
      ),
    );
  },
};
