/*
 * Spends mana on card upgrades and on the lord's skill, and shows the result before the server has
 * agreed. A tap raises the level and takes the mana inside foretell, and the command id goes out
 * with the request, so that a refusal can find the command and undo both. Events from the server
 * pass through the same setStrength, which keeps the level list, the portrait and the towers in
 * step. The lord's skill also takes its mana at once and returns it on refusal, but keeps no
 * command.
 */
import type { Vec2 } from "@/engine";
import { Effect, EffectAutoRemove } from "@/Logic/Fight/Effect";
import { PlaySound } from "@/Logic/Utils/Sound";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { FightBeginEffectID, FightStrengthEid } from "../Config.rules";
import type { FightScene } from "../FightScene";
import { FightCmdType, FightStatus } from "../fightTypes";

const { LordSkillType } = tab;
const { Succeed } = proto.CommonErrorCode;

/** The lord whose skill has no banner. */
const SILENT_LORD = 20005;

/** What mana buys besides towers: stronger cards, and the lord's skill. */
export const strength = {
  /** A tap on a card of the player's own deck. */
  onStrength(this: FightScene, cardId: number, slot: number): void {
    if (!this.enableStrength || this.status !== FightStatus.Running) return;
    const current = this.strengthData[slot] ?? 0;
    // The present level is the index of the next price: level 0 pays entry 0. Past the last entry
    // the price is undefined, and that is what ends the upgrades.
    const cost = tab.Data.GetKeyValue_ConfigTable().FightStrengthCost[current];
    if (cost === undefined || this.currentMana < cost) return;
    if (this.bGameSettingShowTXTTips) {
      for (const tower of this.bottomTowerGrid) {
        // The arguments are a before and an after, as in updateTowerBuff; 0 and 1 only say that
        // attack rises, not by how much.
        if (tower?.CardId === cardId) tower.atkValueChange(0, 1);
      }
    }
    const cmdID = this.foretell(() => {
      const level = current + 1;
      this.setStrength(slot, level, true, true);
      this.addMana(-cost);
      // The cost is kept in the command because a refusal may come after further taps, when the
      // level would point to another price.
      return { type: FightCmdType.Strength, cells: [], gridIndex: slot, level, cost };
    });
    Net.request(FightPtl.FightStrengthReq, { cmdID, strengthIndex: slot });
    // An index below 0 means that the finger isn't at a portrait. It is detached first, since
    // checkFightTips only looks for a new place when the finger has no parent.
    if (this.strengTipsIdx < 0 || !this.fingerTips?.parent) return;
    this.fingerTips.detach();
    this.strengTipsIdx = -1;
    this.checkFightTips();
  },

  // Sets the level outright instead of adding to it, so the tap, its refusal and the server's
  // event can share it. The list is written even when the slot has no portrait.
  setStrength(
    this: FightScene,
    slot: number,
    level: number,
    isOwn: boolean,
    showsEffect = false,
  ): void {
    (isOwn ? this.strengthData : this.strengthDataOther)[slot] = level;
    const portrait = (isOwn ? this.bottomPortraits : this.topPortraits)[slot];
    if (!portrait) return;
    portrait.setStrength(level, showsEffect);
    if (showsEffect) PlaySound("Strength");
    const card = tab.Data.CardTableByID.getValue(portrait.cardId);
    const shapes = tab.Data.SkillTableByID.getValue(card?.CreateSkill ?? 0)?.AwakenCreateCardID;
    // Towers may stand under a second card id, taken from the skill's list, and must get the level
    // too. Without that list the entry is undefined and matches no tower.
    const affected = [portrait.cardId, shapes?.[1]];
    for (const tower of this.towersOf(isOwn)) {
      if (!tower || !affected.includes(tower.CardId)) continue;
      tower.setStrength(level);
      if (showsEffect) this.addEffect(FightStrengthEid, tower.node.position);
    }
  },

  onStrengthRsp(this: FightScene, { result, cmdID }: proto.Msg_FightStrengthRsp): void {
    const command = this.getCmd(cmdID, true);
    if (result === Succeed || command?.type !== FightCmdType.Strength) return;
    const current = this.strengthData[command.gridIndex] ?? 0;
    // Takes off one step instead of restoring an old level, so later taps still count: two taps
    // lead from 0 to 2, and refusing the first leaves 1.
    this.setStrength(command.gridIndex, Math.max(0, current - 1), true, true);
    this.addMana(command.cost ?? 0);
    this.updateBuildBtnStatus();
  },

  updateStrength(this: FightScene, event: proto.FightEvtData): void {
    if (!event.strength) return;
    const { playerTag, strengthIndex, strengthLv } = event.strength;
    const isOwn = this.isOwnTag(playerTag);
    // The player's own shows since the tap.
    const isKnown = isOwn && !this.isLookModel() && !this.inDeletegateOP();
    if (isKnown || !this.showsSide(playerTag)) return;
    this.setStrength(strengthIndex, strengthLv, isOwn, true);
  },

  /** -1 for a card that isn't in the player's deck. */
  getDeckIndexByCardID(this: FightScene, cardId: number): number {
    return this.deckItems.findIndex(({ staticId }) => staticId === cardId);
  },

  // --- The lord ---

  onLordSkill(this: FightScene): void {
    if (this.isLookModel() || this.status !== FightStatus.Running) return;
    if (this.currentMana < this.lordSkillCost) {
      this.showFightTips("FightBuildNoMoney");
      return;
    }
    const type = this.lordSkillTbl?.Type;
    if (type === undefined) return;
    if (this.isLordSummoning() && !this.hasEmptySpace()) {
      this.showFightTips("FightBuildNoSpace");
      this.bottomMaster.setErrCountdown();
    } else if (type !== LordSkillType.LordSkillType_Change) this.castLordSkill();
    else if (!this.isLordSelecting) {
      // Clearing a selection wipes the frames of the own half, so it has to come before the new
      // ones are drawn. The cast itself waits for a touch on a cell.
      this.clearTowerSelect();
      this.showLordSkillGrid();
      this.isLordSelecting = true;
    }
  },

  /** What it does to the board, the server tells later. */
  castLordSkill(this: FightScene, playerTag = 0, gridIdx = 0): void {
    PlaySound("LordSkill");
    this.addMana(-this.lordSkillCost);
    this.bottomMaster.PreShowCountdown(true);
    // Counted, not switched: a refusal has to release exactly this one reference.
    if (this.isLordSummoning()) this.enablePrebuild.addRef();
    Net.request(FightPtl.FightLordSkillReq, { playerTag, gridIdx });
  },

  /** Which cell the summoned takes can't be foretold, and so no build after it. */
  isLordSummoning(this: FightScene): boolean {
    return this.lordSkillTbl?.Type === LordSkillType.LordSkillType_Summon;
  },

  onLordSkillRsp(this: FightScene, answer: proto.Msg_FightLordSkillRsp): void {
    // Takes back what castLordSkill did ahead: the block on foretold builds, the countdown and the
    // mana.
    if (answer.result !== Succeed) {
      if (this.isLordSummoning()) this.enablePrebuild.decRef();
      this.bottomMaster.PreShowCountdown(false);
      this.addMana(this.lordSkillCost);
      return;
    }
    const seconds = answer.countdown / 1000;
    this.bottomMaster.setCountdown(seconds, seconds);
    this.setLordSkillCost(answer.nextCost);
    const row = this.lordSkillTbl;
    if (!row || row.LordID === SILENT_LORD) return;
    this.showLordSkillTip(row, true);
    if (row.ShockwaveID <= 0) return;
    this.scheduleOnce(() => {
      this.lordSkillBottom.node.active = false;
    }, 1);
  },

  // --- The scene ---

  /** The opening has come to the word that starts the fight. */
  onAnimEvtBeginEffect(this: FightScene): void {
    this.node.addChild(Effect.create(FightBeginEffectID, EffectAutoRemove).node);
  },

  /** The place so far along a path. Both paths are measured by the player's own. */
  ConvertPathLenToPos(this: FightScene, distance: number, isOwn: boolean): Vec2 {
    const path = isOwn ? this.bottomPath : this.topPath;
    let left = distance;
    for (let i = 1; i < path.length; i++) {
      // Entry i is the length of the stretch that ends at point i. With stretches of 100 and 50, a
      // distance of 120 leaves 20 for the second, a share of 0.4. Distances past the end give the
      // last point.
      const length = this.arrayPathLen[i] ?? 0;
      const [from, to] = [path[i - 1], path[i]];
      if (from && to && left < length) {
        const share = left / length;
        return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
      }
      left -= length;
    }
    return path.at(-1) ?? { x: 0, y: 0 };
  },
};
