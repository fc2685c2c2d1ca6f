/*
 * Sums up recent damage for both sides, and handles the sounds of attacks and the numbers for
 * gained mana. updateDt shows the totals from fightDtaArr about ten times a second and then drops
 * entries older than the window. Attack sounds are limited by one counter for each kind, which
 * goes up when a sound starts and down when it ends.
 */
import { Label, type Vec2, wallClock } from "@/engine";
import { PlaySound, Sound } from "@/Logic/Utils/Sound";
import { proto } from "@/Protocol/client_protocol";
import type { FightScene } from "../FightScene";
import type { Tower } from "../Tower";

const Evt = proto.FightEvtNum;

/** Of a kind, at a time: more would be noise. */
const MOST_ATTACK_SOUNDS = 3;

/** Mana that comes out of the ground. */
const MANA_EFFECT = 2;

/** Milliseconds over which damage is added up. */
const WINDOW = 1000;

type AttackSound = "playingAtkSE" | "playingCiritalSE";

/** What the player sees and hears of damage and mana. */
export const feedback = {
  updateDt(this: FightScene, dt: number): void {
    this._dt += dt;
    // Waits until a tenth of a second has added up; with updates of 0.016 seconds that is every
    // seventh one.
    if (this._dt < 0.1) return;
    this._dt = 0;
    this.showFightValue();
    const now = wallClock();
    // Runs after the totals are shown, so an entry that has just expired can still count in the
    // pass that drops it.
    this.fightDtaArr = this.fightDtaArr.filter(({ time }) => time + WINDOW > now);
  },

  /** The damage of either side in the last second. */
  showFightValue(this: FightScene): void {
    if (!this.lbfight_self || !this.lbfight_enemy) return;
    let [own, other] = [0, 0];
    for (const { type, data } of this.fightDtaArr) {
      const { attackEnemy, atkRangeEnemies, poisonExplosion, splashAttack } = data;
      // Takes the first of the four events that is present; an entry with none of them adds
      // nothing.
      const event = attackEnemy ?? atkRangeEnemies ?? poisonExplosion ?? splashAttack;
      const hits = event?.attacks ?? [];
      const byTower = type !== Evt.AttackEnemy;
      const first = hits[0]?.towerId ?? 0;
      // Hits of an AttackEnemy event go by their player tag. The other kinds go by the grid where
      // the first hit's tower stands, and that decides for all hits of the event. If the tower is
      // in neither grid, the damage counts for nobody.
      const ofOther = byTower && this.getTowerByInstanceID1(first, this.topTowerGrid) !== null;
      const ofOwn = byTower && this.getTowerByInstanceID1(first, this.bottomTowerGrid) !== null;
      for (const { playerTag, damage } of hits) {
        if (byTower ? ofOther : !this.isOwnTag(playerTag)) other += damage;
        else if (!byTower || ofOwn) own += damage;
      }
    }
    this.lbfight_self.text = own;
    this.lbfight_enemy.text = other;
  },

  getTowerByInstanceID1(
    this: FightScene,
    instanceId: number,
    half: readonly (Tower | null)[],
  ): Tower | null {
    return half.find((tower) => tower?.InstanceId === instanceId) ?? null;
  },

  PlayAttackSound(this: FightScene, isCritical: boolean): void {
    const playing: AttackSound = isCritical ? "playingCiritalSE" : "playingAtkSE";
    if (this[playing] >= MOST_ATTACK_SOUNDS) return;
    const sound = isCritical ? "CriticalAtk" : "Attack";
    // Stays false until a sound has really started. If the callback comes for one that didn't, the
    // counter isn't lowered for something it never counted.
    let isPlaying = false;
    const handle = Sound.Instance.PlayNonoverlap(sound, 0.1, () => {
      if (isPlaying) this[playing]--;
    });
    isPlaying = handle !== null;
    if (isPlaying) this[playing]++;
  },

  /** Mana that somebody gained at a place on the board. */
  ShowAddMana(this: FightScene, amount: number, place: Vec2): void {
    PlaySound("AddMana");
    this.showMana(amount, place);
  },

  async showMana(this: FightScene, amount: number, place: Vec2): Promise<void> {
    // The label has to be waited for, so the effect may show briefly before its number. Without a
    // label it plays with no number at all.
    const label = await this.addEffect(MANA_EFFECT, place).getChildByName("lblMoney");
    const text = label?.get(Label);
    if (text) text.text = `+${amount}`;
  },
};
