import type { Samples } from "@/dev/samples";
import type { MainScene } from "@/Logic/Main/MainScene";
import { openLobby } from "@/testing/lobby";
import { type ButtonGroups, ButtonGroups_Left, ButtonGroups_Right } from "./ButtonGroups";
import { SideButton } from "./buttons/SideButton";

/** Both columns, with every button that any player can ever see. */
async function allOpen(): Promise<ButtonGroups[]> {
  const lobby: MainScene = await openLobby({ rankData: { score: 100, historyMaxScore: 99999 } });
  return [ButtonGroups_Left, ButtonGroups_Right].map((type) => {
    const column = lobby.nodeBattle.getBelow(type)!;
    for (const button of column.scroll_view.content?.children ?? []) button.active = true;
    column.delayTime = 0;
    if (!column.open) column.onClick();
    return column;
  });
}

export default {
  "the first two": () => openLobby({ rankData: { score: 320, historyMaxScore: 320 } }),
  "everything open": allOpen,
  "the last ones": async () => {
    for (const column of await allOpen())
      column.scheduleOnce(() => column.scroll_view.scrollTo("bottom"), 0.5);
  },
  "folded, with news": async () => {
    for (const column of await allOpen()) {
      const [first] = column.scroll_view.content?.children ?? [];
      first?.get(SideButton)?.dot.setFlag("sample", true);
      column.onClick();
    }
  },
} satisfies Samples;
