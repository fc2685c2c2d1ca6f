/*
 * Lays out the page for helping in somebody else's room: a field for its number, the assist button
 * and the season's reward track. The button calls onClickZhuzhan, which joins without the deck
 * check of the ordinary join page, and edit_room fills the field inherited from there.
 */
import { palette } from "@/art/style";
import { button, label, popup, strong } from "@/kit";
import { rewardTrack } from "@/Logic/FightLaunch/rewardTrack.part";
import { PveLauncherNew_rewardNode } from "./PveLauncherNew_rewardNode";
import { PveLauncherZhuZhanRoom } from "./PveLauncherZhuZhanRoom";
import { roomNumber } from "./roomNumber.part";

export default popup(
  PveLauncherZhuZhanRoom,
  { title: "合作助战", size: [600, 700] },
  (it, body) => {
    label(body, { text: "合作助战可获得少量金币", y: 234, color: palette.softText });
    const click = () => it.onClickZhuzhan();
    button(body, "助 战", { name: "btnAssist", y: 44, width: 260, height: 92, click });
    label(body, { ...strong, text: "赛季合作首次通关奖励", y: -62, color: palette.softText });
    rewardTrack(body, PveLauncherNew_rewardNode, { y: -182 });
    return { edit_room: roomNumber(body, { y: 152 }) };
  },
);
