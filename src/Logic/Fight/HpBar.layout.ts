/*
 * Builds an `HpBar` with one layer, for hit points alone.
 */
import { prefab } from "@/engine";
import { HpBar } from "./HpBar";
import { healthBar } from "./healthBar.part";

export default prefab(HpBar, {}, (_, root) => healthBar(root, 52, 9, ["fight/hp"]));
