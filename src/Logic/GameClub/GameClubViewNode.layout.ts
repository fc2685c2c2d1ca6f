import { heading, label, list, picture, popup } from "@/kit";
import { CLUB_WIDTH, gameClubItem, gameClubRow } from "./club.part";
import { GameClubViewNode } from "./GameClubViewNode";

const options = { title: "游戏圈", size: [610, 960] } as const;

export default popup(GameClubViewNode, options, (_, body) => {
  const button = picture(body, "UI/button_yellow", { y: -400, width: 176, height: 89 });
  label(button.node, { ...heading, text: "前 往", y: 4 });
  return {
    title: picture(body, "", { y: 350 }),
    daily: gameClubItem(body, { y: 204 }),
    scrollView: list(body, { y: -106, width: CLUB_WIDTH, height: 470 }),
    itemPrefab: gameClubRow,
    qvyxq_anniu: button.node,
  };
});
