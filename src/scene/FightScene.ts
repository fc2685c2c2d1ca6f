/*
 * Passes the fight's logic class to the shared builder and exports the result.
 */
import { FightScene } from "@/Logic/Fight/FightScene";
import { fightScene } from "./fight/fightScene";

export default fightScene(FightScene);
