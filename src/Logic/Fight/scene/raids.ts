import type { proto } from "@/Protocol/client_protocol";
import type { FightScene } from "../FightScene";

type Event = proto.FightEvtData;

/** Only the scene of a raid shows them. */
export const raids = {
  /** How much health the boss has left, from 0 to 1. */
  changePveBossHp(this: FightScene, _share: number): void {},
  updateBossChangeHPGrade(this: FightScene, _event: Event): void {},
  updatePlayerReborn(this: FightScene, _event: Event): void {},
};
