/*
 * Lays out the page from which fights for two are started: the deck, the season's rewards and the
 * buttons for friends, sweep and quick match. Presses go straight to the methods of
 * PveLauncherNew. That class has no fields to fill, hence the empty object at the end.
 */
import { fontSizes, palette } from "@/art/style";
import { button, iconButton, label, popup, strong } from "@/kit";
import { fightCardGroup } from "@/Logic/FightLaunch/fightCardGroup.part";
import { rewardTrack } from "@/Logic/FightLaunch/rewardTrack.part";
import { PveLauncherNew } from "./PveLauncherNew";
import { PveLauncherNew_rewardNode } from "./PveLauncherNew_rewardNode";

const caption = { ...strong, color: palette.softText } as const;

export default popup(PveLauncherNew, { title: "合作模式", size: [600, 940] }, (it, body) => {
  iconButton(body, "UI/help", { x: -246, y: 396, click: () => it.showHelpText() });
  label(body, { ...caption, text: "出战阵容", y: 392 });
  fightCardGroup(body, { y: 222 });
  label(body, { ...caption, text: "赛季合作首次通关奖励", y: 24 });
  // The track gets its own component, which listens for news and draws the steps without help from
  // the pop-up.
  rewardTrack(body, PveLauncherNew_rewardNode, { y: -96 });
  // Shared by the two buttons of the middle row, which differ in side, colour and action.
  const half = { y: -246, width: 240, height: 84 };
  button(body, "与好友一起", {
    ...half,
    x: -128,
    color: "blue",
    click: () => it.onClickWithFriends(),
  });
  button(body, "快速扫荡", { ...half, x: 128, color: "green", click: () => it.onClickSweep() });
  button(body, "快速匹配", {
    name: "btnMatch",
    y: -366,
    width: 320,
    height: 104,
    fontSize: fontSizes.title,
    click: () => it.onClickMatch(),
  });
  return {};
});
