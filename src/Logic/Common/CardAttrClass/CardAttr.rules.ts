import { CardAttrType, CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";
import { getNumberText } from "./numberText.rules";
import { getStepValue } from "./stepValue.rules";
import { getWornSkin } from "./wornSkin.rules";

const { CardAttrFinalValueType, CardAttrValueType, CardExtraAttrType, SkillLvUpType } = tab;
const { CARD_DISPLAY_TYPE_ATTR, CARD_DISPLAY_TYPE_STAR_UPLV, CARD_DISPLAY_TYPE_SYNTHESIS } =
  CardDisplayType;

/** From what a value grows. Percents are whole numbers: 10 for a tenth. */
export interface CardAttrCalcInput {
  /** At card level 1. */
  baseVal: number;
  /** For each card level. */
  upLvVal: number;
  upLvValPrecent: number;
  /** For each merge. */
  compoundVal: number;
  compoundValPrecent: number;
  /** For each star. */
  strengthValPrecent: number;
  cardLv: number;
  strengthLv: number;
  /** 1 for a tower that isn't merged. */
  compoundLv: number;
  displayType: CardDisplayType;
  /** Null for a value that never grows. */
  calcType: tab.SkillLvUpType | null;
}

export interface CardAttrResult {
  curAttrVal: number;
  /** The lower end of a range; -1 for a single value. */
  minCurAttrVal: number;
  /** What the next step adds, or what it leads to, as the view has it; 0 for nothing to show. */
  nextAttrVal: number;
  minNextAttrVal: number;
  bChange: boolean;
}

/** A card's attribute that has no value. */
export const noValue = (): CardAttrResult => ({
  curAttrVal: 0,
  minCurAttrVal: -1,
  nextAttrVal: 0,
  minNextAttrVal: -1,
  bChange: false,
});

/** A single value, and what the next step makes of it. */
export const valueWithStep = (curAttrVal: number, nextAttrVal: number): CardAttrResult => ({
  ...noValue(),
  curAttrVal,
  nextAttrVal,
  bChange: nextAttrVal !== curAttrVal && nextAttrVal !== 0,
});

export const isStarOrSynthesisView = (view: CardDisplayType): boolean =>
  view === CARD_DISPLAY_TYPE_STAR_UPLV || view === CARD_DISPLAY_TYPE_SYNTHESIS;

/** How a value is stored and written. */
interface Kind {
  sign: "+" | "-";
  unit?: "%" | "seconds";
  /** By which a stored value is divided. */
  divisor?: number;
}

// biome-ignore format: a line a kind
const kinds: Readonly<Record<tab.CardAttrValueType, Kind>> = {
  [CardAttrValueType.CardAttrValueType_AddFixedValueCalc]: { sign: "+" },
  [CardAttrValueType.CardAttrValueType_AddPercentValueCalc]: { sign: "+", unit: "%", divisor: 100 },
  [CardAttrValueType.CardAttrValueType_SubFixedValueCalc]: { sign: "-" },
  [CardAttrValueType.CardAttrValueType_SubPercentValueCalc]: { sign: "-", unit: "%", divisor: 100 },
  [CardAttrValueType.CardAttrValueType_AddFixedValue]: { sign: "+" },
  [CardAttrValueType.CardAttrValueType_AddPercentValue]: { sign: "+", unit: "%" },
  [CardAttrValueType.CardAttrValueType_SubFixedValue]: { sign: "-" },
  [CardAttrValueType.CardAttrValueType_SubPercentValue]: { sign: "-", unit: "%" },
  [CardAttrValueType.CardAttrValueType_AddFixedValueTime]: { sign: "+", unit: "seconds", divisor: 1000 },
  [CardAttrValueType.CardAttrValueType_SubFixedValueTime]: { sign: "-", unit: "seconds", divisor: 1000 },
  [CardAttrValueType.CardAttrValueType_AddFixedValueTimeCalc]: { sign: "+", unit: "seconds", divisor: 1000 },
  [CardAttrValueType.CardAttrValueType_SubFixedValueTimeCalc]: { sign: "-", unit: "seconds", divisor: 1000 },
  [CardAttrValueType.CardAttrValueType_BaseValuePower]: { sign: "+", divisor: 100 },
};

/**
 * Works out one attribute of one card, and writes it. Reads nothing but the tables: fights ask here
 * as well as screens.
 */
export abstract class CardAttr {
  protected readonly _card_attr_info: tab.CardAttrTable | undefined;

  /** `skinId`: what the card wears if it isn't the player's own; 0 for nothing. */
  constructor(
    protected readonly _card_id: number,
    protected readonly _attr_type: number,
    private readonly skinId?: number,
  ) {
    this._card_attr_info = tab.Data.CardAttrTableByAttrType.getValue(_attr_type);
  }

  /** A card without stars has star level 0, a tower that isn't merged synthesis level 1. */
  abstract getAttrValue(
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
    displayType: CardDisplayType,
  ): CardAttrResult;

  /** Not rounded, except in the views that show stars and merging. */
  calcCurAttrValue(input: CardAttrCalcInput): number {
    return isStarOrSynthesisView(input.displayType)
      ? this.calcAttrValueWithStarAndCompound(input)
      : this.calcAttrValueOfCardLv(input);
  }

  calcAttrValueWithStarAndCompound(input: CardAttrCalcInput): number {
    const { strengthLv, compoundLv, calcType } = input;
    let value = this.calcAttrValueOfCardLv(input);
    if (isStarOrSynthesisView(input.displayType)) {
      value = this.calcStrengthenAttrValueFromFixed(
        value,
        0,
        input.compoundVal,
        strengthLv,
        compoundLv,
        calcType,
      );
      value = this.calcStrengthenAttrValueFromPercent(
        value,
        input.strengthValPrecent,
        input.compoundValPrecent,
        strengthLv,
        compoundLv,
        calcType,
      );
    }
    return Math.floor(value);
  }

  private calcAttrValueOfCardLv(input: CardAttrCalcInput): number {
    const { baseVal, upLvVal, upLvValPrecent, cardLv, calcType } = input;
    const value = this.calcAttrValueFromFixed(baseVal, upLvVal, cardLv, calcType);
    return this.calcAttrValueFromPercent(value, upLvValPrecent, cardLv, calcType);
  }

  /** Each level adds to what the one before has come to. */
  calcAttrValueFromPercent(
    value: number,
    percent: number,
    cardLv: number,
    calcType: tab.SkillLvUpType | null,
  ): number {
    return grown(value, (1 + percent / 100) ** (cardLv - 1), calcType);
  }

  calcAttrValueFrom2Power(
    value: number,
    compoundLv: number,
    power: number,
    calcType: tab.SkillLvUpType | null,
  ): number {
    if (calcType !== SkillLvUpType.SkillLvUpType_Power || power === 0) return value;
    return value * power ** Math.max(0, compoundLv - 1);
  }

  calcAttrValueFromFixed(
    value: number,
    step: number,
    cardLv: number,
    calcType: tab.SkillLvUpType | null,
  ): number {
    return moved(value, (cardLv - 1) * step, calcType);
  }

  calcStrengthenAttrValueFromPercent(
    value: number,
    starPercent: number,
    synthesisPercent: number,
    strengthLv: number,
    compoundLv: number,
    calcType: tab.SkillLvUpType | null,
  ): number {
    const starred = grown(value, 1 + (starsOf(strengthLv) * starPercent) / 100, calcType);
    return grown(starred, 1 + (mergesOf(compoundLv) * synthesisPercent) / 100, calcType);
  }

  calcStrengthenAttrValueFromFixed(
    value: number,
    starStep: number,
    synthesisStep: number,
    strengthLv: number,
    compoundLv: number,
    calcType: tab.SkillLvUpType | null,
  ): number {
    const change = starsOf(strengthLv) * starStep + mergesOf(compoundLv) * synthesisStep;
    return moved(value, change, calcType);
  }

  /** What a row of the level-up table comes to for a card with stars and merges. */
  protected calcSkillLvUpValue(
    row: tab.SkillLvUpTable,
    cardLv: number,
    strengthLv: number,
    compoundLv: number,
  ): number {
    const { Strength, Compound, StrengthPercent, CompoundPercent, ValueType } = row;
    const value = this.calcStrengthenAttrValueFromFixed(
      getStepValue(row, cardLv),
      Strength,
      Compound,
      strengthLv,
      compoundLv,
      ValueType,
    );
    return this.calcStrengthenAttrValueFromPercent(
      value,
      StrengthPercent,
      CompoundPercent,
      strengthLv,
      compoundLv,
      ValueType,
    );
  }

  /** The least that a blow deals whose damage varies; -1 for one whose damage doesn't. */
  calcMinAttrValue(value: number): number {
    const multiple = this.getAttrSkillData()?.RandomDamageMinMultiple ?? 0;
    return multiple > 0 ? Math.floor(value / multiple) : -1;
  }

  /** `decorated`: in brackets unless it is a whole new value. */
  getAttrDescription(
    view: CardDisplayType,
    result: CardAttrResult,
    isNext: boolean,
    decorated = true,
  ): string {
    if (!this._card_attr_info) return "";
    const { curAttrVal, nextAttrVal, minNextAttrVal, bChange } = result;
    const hasRange = minNextAttrVal !== -1;
    if (!isNext) {
      if (this.getCardIsDisplayNoAttrText()) return this._card_attr_info.AttrNoValueText;
      const current = getNumberText(curAttrVal);
      return hasRange && curAttrVal >= 0
        ? `${getNumberText(result.minCurAttrVal)}~${current}`
        : current;
    }
    if (nextAttrVal === 0) return "";
    const next = getNumberText(nextAttrVal);
    const isGain = view === CARD_DISPLAY_TYPE_ATTR;
    if (hasRange) return `${isGain ? "+" : ""}(${getNumberText(minNextAttrVal)}~${next})`;
    if (!isGain && (bChange || !decorated)) return next;
    return `(${this.getNextStepSign(nextAttrVal)}${next})`;
  }

  private getNextStepSign(next: number): string {
    if (this._attr_type === CardAttrType.CARD_ATTR_TYPE_ATTACK_SPEED) return "-";
    return this.isBareNumber() ? "+" : this.getNextStepPrefixMark(next);
  }

  /** Those that have no unit, whatever their row says. */
  private isBareNumber(): boolean {
    return (
      this._attr_type === CardAttrType.CARD_ATTR_TYPE_ATTACK ||
      this._attr_type === CardAttrType.CARD_ATTR_TYPE_TARGET ||
      this._attr_type === CardExtraAttrType.CardExtraAttrType_RandomDamage
    );
  }

  getCardIsDisplayNoAttrText(): boolean {
    return this._card_attr_info?.NoAttrValOfCards.includes(this._card_id) ?? true;
  }

  getCardAttrFormatValue(value: number): number {
    return value / (this.kind?.divisor ?? 1);
  }

  /** The unit behind the value. */
  getSuffixMark(): string {
    if (this.getCardIsDisplayNoAttrText() || this.isBareNumber()) return "";
    const isInterval = this._attr_type === CardAttrType.CARD_ATTR_TYPE_ATTACK_SPEED;
    const unit = isInterval ? "seconds" : this.kind?.unit;
    return unit === "seconds" ? tab.Data.GetKeyValue_ConfigTable().SecondText : (unit ?? "");
  }

  /** A number below 0 brings its own sign. */
  getNextStepPrefixMark(next: number): string {
    const sign = this.kind?.sign ?? "";
    return sign === "-" && next < 0 ? "" : sign;
  }

  private get kind() {
    return this._card_attr_info && kinds[this._card_attr_info.AttrValueType];
  }

  getAttrSkillData(): tab.SkillTable | undefined {
    const card = tab.Data.CardTableByID.getValue(this._card_id);
    return card && tab.Data.SkillTableByID.getValue(card.AttackSkill);
  }

  /** What the skin that the card wears adds to its attack. */
  getAttrSkinData(): number {
    const skinId = this.skinId ?? getWornSkin(this._card_id);
    return tab.Data.SkinTableByID.getValue(skinId)?.EquipmentProperty ?? 0;
  }

  getSkillLvUpData(): tab.SkillLvUpTable | undefined {
    const { BuffID = -1, SkillLvUpID = -1 } = this._card_attr_info ?? {};
    const id = BuffID === -1 ? SkillLvUpID : tab.Data.BuffTableByID.getValue(BuffID)?.ValueID;
    return id === undefined ? undefined : tab.Data.SkillLvUpTableByID.getValue(id);
  }

  getAttrPrecisionValue(value: number): number {
    switch (this._card_attr_info?.FinalAttrValue) {
      case CardAttrFinalValueType.CardAttrFinalValueType_FloorInteger:
        return Math.floor(value);
      case CardAttrFinalValueType.CardAttrFinalValueType_FixedTwoDecimals:
        return withTwoDecimals(value);
      default:
        return value;
    }
  }
}

export const withTwoDecimals = (value: number): number => Number(value.toFixed(2));

const starsOf = (strengthLv: number): number => Math.max(0, strengthLv);
const mergesOf = (compoundLv: number): number => Math.max(0, compoundLv - 1);

function moved(value: number, change: number, calcType: tab.SkillLvUpType | null): number {
  if (calcType === SkillLvUpType.SkillLvUpType_PlusOrMultiply) return value + change;
  if (calcType === SkillLvUpType.SkillLvUpType_MinusOrDivide) return value - change;
  return value;
}

function grown(value: number, factor: number, calcType: tab.SkillLvUpType | null): number {
  if (calcType === SkillLvUpType.SkillLvUpType_PlusOrMultiply) return value * factor;
  if (calcType === SkillLvUpType.SkillLvUpType_MinusOrDivide) return value / factor;
  return value;
}
