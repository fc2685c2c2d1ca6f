/*
 * Opens the board on a made-up notice with centred, sized and coloured lines and enough text to
 * scroll. The second sample moves to the left tab, which has no entry and so keeps its "暂无公告".
 */
import type { Samples } from "@/dev/samples";
import { storage } from "@/engine";
import { LoginData } from "@/Logic/Login/LoginData";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ManagerNotice } from "./ManagerNotice";

const MiddleNotice = {
  title: "春日更新",
  channel: 0,
  content: [
    "<center><size=40><b>春日更新</b></size>",
    "<size=30><color=#c0392b>新的英雄</color></size>",
    "花匠来到了召唤池，他种下的每一朵花都会替你守门。",
    "<size=30><color=#c0392b>改动</color></size>",
    ...Array.from(
      { length: 12 },
      (_, i) => `${i + 1}. 有一件事比以前好了一点，请各位召唤师试试看。`,
    ),
  ],
};

async function openBoard() {
  storage.set(`${LoginData.Instance.uid}_notice_data`, JSON.stringify({ MiddleNotice }));
  ManagerNotice.getInstance().init();
  const board = await openPopup("prefab/NoticePopLayer");
  // The board is open by now, so this fills it once more. `fill` clears the column first, so no
  // line appears twice.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyBeReadyNotice);
  return board;
}

export default {
  news: openBoard,
  "nothing on a tab": async () => (await openBoard())?.choose(0),
} satisfies Samples;
