/*
 * Builds the result screen of a fight that two fought together against waves. It puts the number
 * of waves between two pieces of fixed text and adds buttons for statistics and video to those of
 * the shared team part.
 */
import { fontSizes, palette } from "@/art/style";
import { button, label, picture, reveal, ribbon, strong } from "@/kit";
import { PvEFightEnd } from "./PvEFightEnd";
import { addTeam, buttonRow } from "./team.part";

export default reveal(PvEFightEnd, (it, root) => {
  // Made before the team part, which takes the row as an argument, so that its buttons and the two
  // below stand together.
  const buttons = buttonRow(root);
  const team = addTeam(it, root, buttons);
  ribbon(root, "合作战斗结束", 450);
  picture(root, "fight/flag", { x: -150, y: 322, width: 110, height: 110 });
  label(root, { ...strong, text: "并肩守到第", x: 40, y: 372, fontSize: fontSizes.heading });
  label(root, { ...strong, text: "波", x: 150, y: 300, fontSize: fontSizes.title });
  const beside = { width: 160, fontSize: fontSizes.text } as const;
  return {
    ...team,
    lblWave: label(root, { ...strong, x: 40, y: 306, fontSize: 92, color: palette.highlight }),
    btn_fight_data: button(buttons, "伤害统计", {
      ...beside,
      z: -1,
      color: "blue",
      click: () => it.onClickOpenDamage(),
    }),
    node_share_btn: button(buttons, "分享录像", {
      ...beside,
      color: "green",
      click: () => it.onClickSharedVideo(),
    }),
  };
});
