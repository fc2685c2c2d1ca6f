/*
 * Builds an `HpBar` with five layer pictures: one for hit points, four for shields.
 */
import { prefab } from "@/engine";
import { HpBar } from "./HpBar";
import { healthBar } from "./healthBar.part";

const layers = ["fight/hp_boss", "fight/shield_1", "fight/shield_2", "fight/shield_3"];

export default prefab(HpBar, {}, (_, root) =>
  healthBar(root, 96, 14, [...layers, "fight/shield_4"]),
);
