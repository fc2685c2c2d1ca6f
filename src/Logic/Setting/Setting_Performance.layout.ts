import { palette } from "@/art/style";
import { button, label, popup } from "@/kit";
import { Setting_Performance } from "./Setting_Performance";
import { settingRow } from "./settingRow.part";

export default popup(
  Setting_Performance,
  { title: "性 能", size: [580, 480], close: (it) => it.hideLayer() },
  (it, body) => {
    it.notCloseWhenClickEmpty = 1;
    label(body, { text: "关闭下列信息能大幅提升游戏性能", y: 150, color: palette.softText });
    button(body, "确 定", { name: "btnOk", y: -155, click: () => it.hideLayer() });
    const row = { width: 500, height: 84 };
    return {
      fightDamage: settingRow(body, { ...row, y: 75, name: "战斗伤害信息" }),
      fightTxtTips: settingRow(body, { ...row, y: -25, name: "战斗中文字提示" }),
    };
  },
);
