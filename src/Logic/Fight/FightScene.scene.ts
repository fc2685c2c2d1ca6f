/*
 * Builds the shared fight prefab around this scene class as default export.
 */
import { FightScene } from "./FightScene";
import { fightScene } from "./FightScene.part";

export default fightScene(FightScene);
