/*
 * Gives `EmotionPop` the edges of `everywhere` and no parts.
 */
import { prefab } from "@/engine";
import { EmotionPop } from "@/Logic/Common/EmotionPop";
import { everywhere } from "./kit";

export default prefab(EmotionPop, { edges: everywhere }, () => ({}));
