/*
 * Builds the entrance to the season pass for the main scene: a claim picture, the progress of the
 * energy and a button for double energy. The parts are handed to MainsceneBossBox under its field
 * names. Only the first state is set here: claim picture and hint are hidden, the progress is
 * visible. Clicks go back to that class, with one handler for the whole and one for double energy.
 */
import { fontSizes, palette } from "@/art/style";
import { addClips, addNode, addPart, Button, Clip, type Node, type NodeOptions } from "@/engine";
import { figure, label, picture, progressBar, strong } from "@/kit";
import doubleEnergyTips from "./DoubleEnergyTipsPop.layout";
import { MainsceneBossBox } from "./MainsceneBossBox";

/** A light goes round behind what can be claimed. */
const sweep = new Clip(
  6,
  {
    ".": [
      { at: 0, angle: 0, toNext: "linear" },
      { at: 6, angle: -360 },
    ],
  },
  { loop: true },
);

/**
 * The caller's place is spread last, so it can override the default size of 100 by 110.
 */
export function mainsceneBossBox(parent: Node, place: NodeOptions = {}): MainsceneBossBox {
  return addPart(parent, MainsceneBossBox, { width: 100, height: 110, ...place }, (it, root) => {
    root.add(Button).onClick = () => it.onClick();
    const reward = addNode(root, { active: false });
    // The sweep turns these rays alone, by 360 degrees in 6 seconds; as the end looks like the
    // start, the loop has no jump.
    const rays = picture(reward, "quality/golden/rays", { y: 8, width: 130, height: 130 });
    picture(reward, "ItemIcon/xz10", { y: 10, width: 92, height: 92 });
    picture(reward, "UI/tag_claim", { y: -42 });

    const next = addNode(root);
    picture(next, "seasonPass/ticket", { y: 14, width: 104, height: 66 });
    const bar = progressBar(next, { x: -14, y: -38, width: 104, height: 28, color: "yellow" });
    picture(bar.node, "ItemIcon/energy", { x: -48, width: 36, height: 36 });
    // What the energy leads to.
    const end = { x: 30, y: -36, width: 48, height: 48 };
    const gold = picture(next, "seasonPass/gold_bag", end);
    // Lies on the same spot as the gold bag, so the two are alternatives. The level is a child of
    // this badge and disappears with it.
    const normal = picture(next, "seasonPass/badge/0", end);
    const level = label(normal.node, { ...strong, y: 1, fontSize: fontSizes.small });

    const double = addNode(root, { x: 30, y: 50, width: 56, height: 44 });
    double.add(Button).onClick = () => it.onDoubleEnergy();
    picture(double, "seasonPass/double", { width: 52, height: 40 });
    const tips = doubleEnergyTips.instantiate();
    root.addChild(tips.node, 1);
    // Beside the column of buttons, which would cover its end.
    tips.node.setPosition(-214, 110);
    // Hidden from the start, because enabling the hint is what starts its closing timer.
    tips.node.active = false;
    return {
      reward_node: reward,
      reward_saoguang: addClips(rays.node, { baoxiangsaoguang: sweep }),
      bossBox_di: next,
      goldicon: gold,
      normalIcon: normal,
      bossBoxLv: level,
      bossBoxPro: bar,
      bossPointL: label(bar.node, { ...strong, x: -4, fontSize: fontSizes.small }),
      sk_cup: figure(root, "spine/season/energy"),
      node_double_energy: double,
      lbl_double_energy_cutdown_time: label(double, {
        ...strong,
        // Above it the column of buttons ends, and beside it the screen.
        x: -78,
        width: 110,
        height: 26,
        fontSize: fontSizes.small,
        color: palette.highlight,
      }),
      node_double_energy_tips: tips,
    };
  });
}
