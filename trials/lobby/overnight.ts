import { type Node, Toggle } from "@/engine";
import { pass } from "@/testing/clock";
import { middleOf, run, tap } from "@/testing/stage";
import type { Random } from "../../server/fight/Random";
import { now, startOf, today } from "../../server/time";
import { buttons, isInReach, leave, popups } from "./fingers";
import type { Game } from "./Game";
import { rest, showPage, TABS } from "./rest";
import { counts, difference, knowledge, linesOf, pathOf } from "./Sight";

/** Seconds until a window is open and has its first answers. */
const OPENING = 2;

const tabsOf = (window: Node): Toggle[] =>
  window.getAllBelow(Toggle).filter(({ node }) => node.activeInTree);

/** Opens a window of each page, and has midnight pass. Notes what it doesn't show then. */
export async function overnight(game: Game, random: Random): Promise<void> {
  for (const tab of TABS) {
    await showPage(game, tab);
    const choices = buttons().filter((node) => counts(node) && !/navigation/.test(pathOf(node)));
    const button = random.oneOf(choices);
    game.diary.steps.push(`look ${pathOf(button)}`);
    const place = `${pathOf(button)} at midnight`;
    const open = async () => {
      if (!button.activeInTree || !isInReach(button)) return;
      tap(middleOf(button));
      await run(OPENING);
      return popups().at(-1);
    };
    const before = `${knowledge()}`;
    const window = await open();
    // Rules are those of the challenge that was asked about, and nothing is bought twice.
    if (!window || window.name.includes("DocLayer") || `${knowledge()}` !== before) continue;
    pass(Math.max(0, startOf(today() + 1) - now() - random.below(5)));
    await run(10);
    // News may lie over it.
    for (let top = popups().at(-1); top && top !== window; top = popups().at(-1))
      if (!(await leave(top, () => popups().at(-1) === top))) break;
    if (popups().at(-1) !== window) continue;
    const stood = linesOf(window);
    const tabs = tabsOf(window).map(({ checked }) => checked);
    await rest(game);
    const anew = await open();
    if (anew?.name !== window.name) continue;
    // It may open with another one on another day.
    for (const [i, tab] of tabsOf(anew).entries())
      if (tabs[i] && !tab.checked) tap(middleOf(tab.node));
    await run(1);
    const lines = difference(stood, linesOf(anew));
    if (lines.length > 0) game.diary.faults.set(place, lines);
  }
}
