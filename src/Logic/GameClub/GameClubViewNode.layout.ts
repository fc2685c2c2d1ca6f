/*
 * Builds the WeChat club's popup and returns its parts under the names that `GameClubViewNode`
 * declares as fields.
 */
import { heading, label, list, picture, popup } from "@/kit";
import { CLUB_WIDTH, gameClubItem, gameClubRow } from "./club.part";
import { GameClubViewNode } from "./GameClubViewNode";

const options = { title: "游戏圈", size: [610, 960] } as const;

export default popup(GameClubViewNode, options, (_, body) => {
  // It has no click handler: inside the SDK, `setView` hides it and lays the host's button there,
  // taking over its place and size.
  const button = picture(body, "UI/button_yellow", { y: -400, width: 176, height: 89 });
  label(button.node, { ...heading, text: "前 往", y: 4 });
  const title = picture(body, "", { y: 340 });
  label(title.node, {
    ...heading,
    text: "每天来逛逛，\n好礼拿不停",
    x: -250,
    y: 30,
    align: "left",
  });
  return {
    title,
    daily: gameClubItem(body, { y: 172 }),
    scrollView: list(body, { y: -126, width: CLUB_WIDTH, height: 432 }),
    itemPrefab: gameClubRow,
    qvyxq_anniu: button.node,
  };
});
