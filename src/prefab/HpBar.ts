/*
 * Takes the parts of `HpBar` from `healthBar`, with one picture.
 */
import { prefab } from "@/engine";
import { HpBar } from "@/Logic/Fight/HpBar";
import { healthBar } from "./kit/healthBar";

export default prefab(HpBar, {}, (_, root) => healthBar(root, 52, 9, ["fight/hp"]));
