import type { proto } from "@/Protocol/client_protocol";
import type { FightScene } from "../FightScene";

type Event = proto.FightEvtData;

/** Fights against raid bosses and of many players: there are none yet, and nothing happens. */
export const later = {
  updateBossChangeHPGrade(this: FightScene, _event: Event): void {},
  updatePveBossSkillForecast(this: FightScene, _event: Event): void {},
  updatePlayerReborn(this: FightScene, _event: Event): void {},

  updateEnergyRelease(this: FightScene, _event: Event): void {},
  updateSpeedEnemy(this: FightScene, _event: Event): void {},
  addDTSPower(this: FightScene, _hurt: number): void {},
  setDSTPowerbar(this: FightScene, _energy: number): void {},
};
