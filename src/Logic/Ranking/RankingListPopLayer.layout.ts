/*
 * Builds the leaderboard popup with its two tab bars, three server boards and the friends' board.
 * The tabs and the preview button call the popup's select and click methods, which decide what is
 * visible. The arrays returned here are indexed by `Board` and `Among`, so their order must follow
 * those enums.
 */
import { addNode } from "@/engine";
import { iconButton, popup, tab, tabBar } from "@/kit";
import { allianceBoard } from "./allianceBoard.part";
import { cooperationBoard } from "./cooperationBoard.part";
import { friendBoard } from "./friendBoard.part";
import { pvpBoard } from "./pvpBoard.part";
import { Among, Board, RankingListPopLayer } from "./RankingListPopLayer";

const HEIGHT = 1000;

export default popup(RankingListPopLayer, { title: "排行榜", size: [604, HEIGHT] }, (it, body) => {
  const top = HEIGHT / 2 - 86;
  const boards = tabBar(body, { x: -286, y: top, anchor: [0, 0.5] });
  const board = (text: string, board: Board) =>
    tab(boards, text, { width: 150, click: () => it.selectBoard(board) });
  // At -526, which is 26 below the popup's lower edge.
  const node_among = tabBar(body, { y: -HEIGHT / 2 - 26 });
  const among = (text: string, among: Among) =>
    tab(node_among, text, { click: () => it.selectAmong(among) });
  // Shared by the four boards, as they take turns in the same space: 850 high, below the tabs at
  // 414.
  const place = { y: -53, height: HEIGHT - 150 };
  // Parent of the server boards, so that one switch hides them together; the friends' board hangs
  // on the body beside it.
  const node_all_server = addNode(body);
  return {
    boardTabs: [
      board("赛季", Board.PvpToggle),
      board("公会", Board.AllianceToggle),
      board("合作", Board.CooperationToggle),
    ],
    peView: iconButton(body, "Lobby/present", {
      x: 236,
      y: top,
      click: () => it.onClickPreview(),
    }).node,
    node_among,
    amongTabs: [among("全服", Among.AllServerToggle), among("好友", Among.WeChatToggle)],
    node_all_server,
    boards: [
      pvpBoard(node_all_server, place).node,
      allianceBoard(node_all_server, place).node,
      cooperationBoard(node_all_server, place).node,
    ],
    friends: friendBoard(body, place),
  };
});
