/*
 * Lays out the result of a boss fight: the outcome above, a panel with the damage below, and the
 * way on at the bottom. Several parts start hidden, and `setFightEndData` decides which of them
 * appear and when.
 */
import { addNode, Sprite } from "@/engine";
import {
  amount,
  button,
  heading,
  headline,
  inset,
  label,
  panel,
  reveal,
  ribbon,
  row,
  strong,
} from "@/kit";
import { adviceList, namePlate, outcome } from "@/Logic/FightEnd/results.part";
import { WorldBossFightEnd } from "./WorldBossFightEnd";

export default reveal(WorldBossFightEnd, (it, root) => {
  // Their rays lie beneath all else.
  const win = outcome(root, "win", { y: 330 });
  const lose = outcome(root, "lose", { y: 330 });
  const box = panel(root, { y: -130, width: 580, height: 400 });
  ribbon(box, "挑战BOSS", 200);
  const damage = row(box, { y: 124, spacing: 14 });
  label(damage, { ...strong, text: "总伤害" });
  // This and the advice share the lower part of the panel. Both start hidden, and the view shows
  // the advice just when no boss was killed and the fight was lost, so they don't overlap.
  const killed = addNode(box, { y: -36, scale: 1.2, active: false });
  label(killed, { ...strong, text: "击杀", x: -130 });
  // Hidden until the view has filled in the player, a second after the outcome.
  const plate = inset(root, { y: 176, width: 560, height: 92, active: false });
  const pre_player = namePlate.instantiate();
  plate.addChild(pre_player.node);
  return {
    win,
    lose,
    plate,
    pre_player,
    lbdamage: label(damage, { ...headline, ...amount }),
    killed,
    advice: adviceList(box, { y: -44, scale: 0.94, active: false }),
    spBoss: addNode(killed, { x: -20, width: 130, height: 130 }).add(Sprite),
    lbname: label(killed, { ...heading, x: 62, align: "left" }),
    btnConfirm: button(root, "确定", {
      name: "btnConfirm",
      y: -410,
      width: 260,
      click: () => it.onBtnConfirm(),
    }),
  };
});
