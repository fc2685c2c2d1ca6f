/*
 * Shows the two columns of buttons beside the battle page: with few buttons, with timed offers,
 * unfolded to the full and folded again. The samples open a lobby at a chosen score and then work
 * on its live columns, by messages from the server or by changing the nodes directly. Those that
 * need all buttons build on `allOpen`, which returns both columns unfolded.
 */
import type { Samples } from "@/dev/samples";
import type { MainScene } from "@/Logic/Main/MainScene";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { openLobby } from "@/testing/lobby";
import { serverSays } from "@/testing/serverSays";
import { type ButtonGroups, ButtonGroups_Left, ButtonGroups_Right } from "./ButtonGroups";
import { SideButton } from "./buttons/SideButton";

/** Both columns, with every button that any player can ever see. */
async function allOpen(): Promise<ButtonGroups[]> {
  const lobby: MainScene = await openLobby({ rankData: { score: 100, historyMaxScore: 99999 } });
  return [ButtonGroups_Left, ButtonGroups_Right].map((type) => {
    const column = lobby.nodeBattle.getBelow(type)!;
    // Switches the buttons on directly, whatever the player's progress would allow.
    for (const button of column.scroll_view.content?.children ?? []) button.active = true;
    column.delayTime = 0;
    // A click toggles the column, so one that is already open must be left alone or it would fold.
    if (!column.open) column.onClick();
    return column;
  });
}

export default {
  "the first two": () => openLobby({ rankData: { score: 320, historyMaxScore: 320 } }),
  "with time left": async () => {
    const { nodeBattle } = await openLobby({ rankData: { score: 400, historyMaxScore: 400 } });
    // In seconds, as the end times are: 6.4 days lie 552960 seconds ahead, 0.3 days 25920.
    const day = 24 * 3600;
    const inDays = (days: number) => getServerUtcTime() + days * day;
    serverSays(Ptl.HeroLoadTaskListRsp, { endUTC: inDays(6.4) });
    const gift = new proto.LimitedTimeGiftInfo({ giftType: 1, endTimeUtc: inDays(0.3) });
    serverSays(Ptl.GetLimitedTimeGiftDataRsp, { data: [gift] });
    serverSays(Ptl.SevenDayAdvertDataRsp, { curProgress: 3 });
    const column = nodeBattle.getBelow(ButtonGroups_Left);
    column?.scheduleOnce(() => column.scroll_view.scrollTo("bottom"), 0.5);
  },
  "everything open": allOpen,
  "the last ones": async () => {
    for (const column of await allOpen())
      column.scheduleOnce(() => column.scroll_view.scrollTo("bottom"), 0.5);
  },
  "folded, with news": async () => {
    for (const column of await allOpen()) {
      const [first] = column.scroll_view.content?.children ?? [];
      // The dot is set while the column is open; the click that follows folds it with the news
      // inside.
      first?.get(SideButton)?.dot.setFlag("sample", true);
      column.onClick();
    }
  },
} satisfies Samples;
