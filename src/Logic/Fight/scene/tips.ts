import { now } from "@/engine";
import type { TipKey } from "@/generated/tips";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { MaxTowerCompoundLv } from "../Config.rules";
import { FightMsgManager } from "../FightMsgManager";
import type { FightPortrait } from "../FightPortrait";
import type { FightScene } from "../FightScene";
import { FightStatus } from "../fightTypes";
import type { Tower } from "../Tower";

const MAX_STRENGTH = 4;

/** As long as a tip shows, it isn't repeated. */
const TIP_SECONDS = 2;

/** Changes that come together are counted once. */
const COUNT_AFTER = 0.1;

/** The card of which the towers are counted beside its portrait. */
const COUNTED_CARD = 14130;

/** Mana from which on strengthening is worth a hint. */
const worthStrengthening = (level: number): number => 100 * 2 ** level;

/** Sums by card, in the order in which the cards stand on the board. */
function levelsByCard(towers: readonly (Tower | null)[]): Map<number, number> {
  const sums = new Map<number, number>();
  for (const tower of towers) {
    if (tower) sums.set(tower.CardId, (sums.get(tower.CardId) ?? 0) + tower.Level);
  }
  return sums;
}

/** Reads the board: hints for newcomers, and what counts by the sum of a side's towers. */
export const tips = {
  showFightTips(this: FightScene, key: TipKey): void {
    if (!this.bGameSettingShowTXTTips) return;
    // Who taps in vain taps often, and has to see the board.
    const { lastTip } = this;
    if (lastTip.key === key && now() - lastTip.time < TIP_SECONDS) return;
    this.lastTip = { key, time: now() };
    ShowTips(key);
  },

  showTxtTipsUpGround(this: FightScene): void {},

  /** The finger that shows newcomers what to do next. It never moves: it goes, and comes anew. */
  checkFightTips(this: FightScene): void {
    const finger = this.fingerTips;
    if (!finger || !this.enableTips) return;
    const isIdle = this.inDeletegateOP() || this.isLookModel();
    if (isIdle || this.status !== FightStatus.Running) finger.detach();
    else if (!finger.parent) this.placeFinger();
    else if (this.strengTipsIdx < 0) {
      if (this.currentMana < this.currentCost) finger.detach();
    } else if (this.currentMana < worthStrengthening(this.strengthData[this.strengTipsIdx] ?? 0)) {
      finger.detach();
      this.strengTipsIdx = -1;
    }
  },

  placeFinger(this: FightScene): void {
    const [layer] = this.uiNodeArray;
    const finger = this.fingerTips;
    if (!layer || !finger) return;
    const { FightTipsBuild } = tab.Data.GetKeyValue_ConfigTable();
    const portrait = this.worthwhilePortrait();
    const count = this.bottomTowerGrid.filter(Boolean).length;
    let target = portrait?.rootNode ?? null;
    this.strengTipsIdx = portrait?.index ?? -1;
    if (!portrait && count < FightTipsBuild && this.currentMana >= this.currentCost) {
      target = this.btnBuild.node;
    }
    if (!target) return;
    layer.addChild(finger);
    // Beside the price.
    finger.position = layer.toLocal(target.toWorld(target.width / 4, target.height / 4));
  },

  /** The card whose towers would gain most. */
  worthwhilePortrait(this: FightScene): FightPortrait | null {
    if (!this.enableStrengthTips) return null;
    const lowest = Math.min(...this.strengthData);
    if (lowest >= MAX_STRENGTH || this.currentMana < worthStrengthening(lowest)) return null;
    const { FightTipsStrength } = tab.Data.GetKeyValue_ConfigTable();
    const [best] = [...levelsByCard(this.bottomTowerGrid)]
      .filter(([cardId, levels]) => {
        const strength = this.strengthData[this.getDeckIndexByCardID(cardId)] ?? MAX_STRENGTH;
        return strength <= lowest && levels >= FightTipsStrength;
      })
      .sort(([, a], [, b]) => b - a);
    return this.bottomPortraits.find(({ cardId }) => cardId === best?.[0]) ?? null;
  },

  // --- Sums of levels ---

  /** Counts a side anew, soon. `quiet`: it has only been restored. */
  checkTotalCompoundLv(this: FightScene, isOwn: boolean, quiet = false): void {
    const pending = isOwn ? "_checkTotalCompoundLvBottom" : "_checkTotalCompoundLvTop";
    if (this[pending]) this.unschedule(this[pending]);
    this[pending] = this.CheckTotalCompoundLvFunc(isOwn, quiet);
    this.scheduleOnce(this[pending], COUNT_AFTER);
  },

  CheckTotalCompoundLvFunc(this: FightScene, isOwn: boolean, quiet: boolean): () => void {
    return () => this.countLevels(isOwn, quiet);
  },

  countLevels(this: FightScene, isOwn: boolean, quiet: boolean): void {
    const standing = this.towersOf(isOwn).filter((tower) => tower !== null);
    const portraits = isOwn ? this.bottomPortraits : this.topPortraits;
    for (const tower of standing) {
      if (tower.Level > MaxTowerCompoundLv) continue;
      const { SameLvSkill, SameLvSelfSkill } = tower.Table;
      if (SameLvSkill <= 0 && SameLvSelfSkill <= 0) continue;
      const count = standing.filter(({ Level }) => Level === tower.Level).length;
      if (SameLvSkill > 0) tower.setSameCount(count);
      if (SameLvSelfSkill > 0) tower.setSameLvDamageUp(count);
    }
    this.countTenStarCard(isOwn, quiet);
    const counted = portraits.find(({ cardId }) => cardId === COUNTED_CARD);
    counted?.setTotalLv(standing.filter(({ CardId }) => CardId === COUNTED_CARD).length);
    counted?.setTotalLvBg(true);
  },

  /** One card of a deck may get stronger with the sum of its towers' levels. */
  countTenStarCard(this: FightScene, isOwn: boolean, quiet: boolean): void {
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    const deck = (isOwn ? myFightData : otherFightData)?.deckData ?? [];
    const card = deck
      .map(({ staticId }) => tab.Data.CardTableByID.getValue(staticId))
      .find((row) => row && row.Skill10Star > 0);
    const portraits = isOwn ? this.bottomPortraits : this.topPortraits;
    const portrait = portraits.find(({ cardId }) => cardId === card?.ID);
    if (!card || !portrait) return;
    const total = levelsByCard(this.towersOf(isOwn)).get(card.ID) ?? 0;
    const before = portrait.totalLv;
    portrait.setTotalLv(total);
    portrait.setTotalLvBg(total >= this.thresholdOf(card, isOwn));
    const effect = tab.Data.SkillTableByID.getValue(card.Skill10Star)?.PrepareEffectID ?? 0;
    if (quiet || effect <= 0 || Math.floor(before / 10) >= Math.floor(total / 10)) return;
    for (const tower of this.towersOf(isOwn)) {
      if (tower?.CardId === card.ID) this.addEffect(effect, tower.node.position);
    }
  },

  /** The last step that the card's level has reached. */
  thresholdOf(this: FightScene, { ID, XStarID }: tab.CardTable, isOwn: boolean): number {
    const row = tab.Data.SkillLvUpTableByID.getValue(XStarID);
    const level = this.getCardLv(ID, isOwn);
    const steps = row?.LevelUpValue.filter((_, i) => level >= (row.LevelUp[i] ?? Infinity));
    return steps?.at(-1) ?? row?.BaseValue ?? 0;
  },

  getCardLv(this: FightScene, cardId: number, isOwn: boolean): number {
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    const deck = (isOwn ? myFightData : otherFightData)?.deckData;
    return deck?.find(({ staticId }) => staticId === cardId)?.level ?? 1;
  },
};
