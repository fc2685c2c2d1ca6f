/*
 * Builds EmotionPop's prefab: a root without children, as setView adds the emote itself.
 */
import { prefab } from "@/engine";
import { everywhere } from "@/kit";
import { EmotionPop } from "./EmotionPop";

export default prefab(EmotionPop, { edges: everywhere }, () => ({}));
