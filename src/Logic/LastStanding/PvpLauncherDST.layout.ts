/*
 * Builds the launcher's popup from top to bottom: opening hours and help, the card group, two
 * facts about the player and the room, the reward track and the way in. The returned parts carry
 * the field names of PvpLaunchDTS, which fills and switches them later, while clicks reach it
 * through `it`.
 */
import { fontSizes, palette } from "@/art/style";
import { button, iconButton, inset, label, popup, strong } from "@/kit";
import { fightCardGroup } from "@/Logic/FightLaunch/fightCardGroup.part";
import { rewardTrack } from "@/Logic/FightLaunch/rewardTrack.part";
import { PvpLaunchDTS } from "./PvpLaunchDTS";
import { PvpLauncherDTS_rewardNode } from "./PvpLauncherDTS_rewardNode";

const caption = { ...strong, color: palette.softText } as const;

export default popup(PvpLaunchDTS, { title: "大逃杀", size: [600, 940] }, (it, body) => {
  iconButton(body, "UI/help", { x: -258, y: 408, click: () => it.onClickhelp() });
  const lbl_hours = label(body, { ...caption, y: 392 });
  fightCardGroup(body, { y: 222 });
  const facts = inset(body, { y: 32, width: 550, height: 60 });
  // Returns only the value's label, left empty for showRoom to fill. `width` is the room for the
  // caption: the first starts at -258 and its value at -258 + 168 = -90.
  const fact = (text: string, x: number, width: number) => {
    label(facts, { ...caption, text, x, align: "left" });
    const value = { ...strong, x: x + width, align: "left", color: palette.highlight } as const;
    return label(facts, { ...value, fontSize: fontSizes.heading });
  };
  label(body, { ...caption, text: "每日排名奖励", y: -26 });
  rewardTrack(body, PvpLauncherDTS_rewardNode, { y: -146 });
  // The notice and the button share one place and size, since closeRoom shows the one and hides
  // the other.
  const below = { y: -354, width: 320, height: 104 };
  const node_full = inset(body, below);
  label(node_full, { ...strong, text: "战场被占用", fontSize: fontSizes.heading });
  return {
    lbl_hours,
    lbl_rank: fact("当日最高名次：", -258, 168),
    lbl_people: fact("房间人数：", 44, 120),
    btnFightIn: button(body, "进入战场", {
      ...below,
      fontSize: fontSizes.title,
      click: () => it.onClickFightIn(),
    }),
    node_full,
  };
});
