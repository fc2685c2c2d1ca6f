import { LayoutBox } from "@/engine";
import { amount, column, inset, label, picture, popup, row } from "@/kit";
import { fightCardGroup } from "@/Logic/FightLaunch/fightCardGroup.part";
import { bossCell } from "./pveBossSelectCell.part";
import { pveBossSelectPanelLayer } from "./pveBossSelectPanelLayer";

export default popup(
  pveBossSelectPanelLayer,
  { title: "恶魔战役", size: [600, 1060] },
  (_, body) => {
    const scene = picture(body, "Raid/lair", { y: 376 });
    const energy = inset(scene.node, { x: 200, y: 66, width: 124, height: 48 });
    const power = row(energy, { spacing: 6 });
    picture(power, "ItemIcon/stamina", { width: 36, height: 36 });
    fightCardGroup(body, { y: 130 });
    const cells = column(body, { y: -266, spacing: 6 });
    return {
      pvebossBG: scene,
      powertotal: label(power, amount),
      selectList: cells.get(LayoutBox)!,
      cellPrefab: bossCell,
    };
  },
);
