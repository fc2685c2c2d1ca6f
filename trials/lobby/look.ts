import { createHash } from "node:crypto";
import {
  APP_HIDDEN,
  Button,
  events,
  type Node,
  PageView,
  runningScene,
  ScrollView,
  Skeleton,
  screen,
  Toggle,
  ToggleGroup,
} from "@/engine";
import { arenaContestManager } from "@/Logic/Arena/arenaContestManager";
import { isFightRecord, ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import { heroIllustrateManager } from "@/Logic/HeroIllustrate/HeroIllustrateManager";
import { HeroIllustrate_getOpenItem } from "@/Logic/HeroIllustrate/HeroIllustrateUtil";
import { autoPop } from "@/Logic/Main/AutoPop/AutoPop";
import { ButtonGroups } from "@/Logic/Main/battle/ButtonGroups";
import { MainScene } from "@/Logic/Main/MainScene";
import { newplayerGift } from "@/Logic/NewPlayerGiftBag/NewPlayerGiftDataManager";
import { saveDailyFlag } from "@/Logic/Notices/dailyFlag";
import { CardSkinItem } from "@/Logic/Skin/CardSkinItem";
import { proto } from "@/Protocol/client_protocol";
import { middleOf, run, tap } from "@/testing/stage";
import { seedChance } from "./chance";
import { buttons } from "./fingers";
import type { Game } from "./Game";
import { rest, showPage, TABS } from "./rest";
import { counts, knowledge, linesOf, pathOf } from "./Sight";

const { WorldChannel } = proto.ChatChannelType;

/** What stands after some taps. */
export interface View {
  readonly place: string;
  readonly lines: readonly string[];
}

/** To other pages, into fights, which may end at any time, and to robots, who take their time. */
const ELSEWHERE = /navigation|btnMatch|btn_join/;
/** From each page. */
const TAPS = 12;
/** Seconds between them: no animation ends just then. */
const PAUSE = 1.7;

/**
 * Looks around in the lobby. Two clients that show the same are led the same way, and so have to
 * show the same again: windows, their tabs, and what comes of a purchase.
 */
export async function look(game: Game, seed: number): Promise<View[]> {
  await seeNews();
  const views: View[] = [{ place: "What the client knows", lines: knowledge() }];
  for (const tab of TABS) {
    await showPage(game, tab);
    await showStart(MainScene.Instance!.pageView.currentPage!);
    const way: string[] = [tab];
    const known = new Set<string>();
    for (let i = 0; i <= TAPS && MainScene.Instance; i++) {
      unfold();
      const within = buttons().filter(counts);
      const reach = within.map((node) => `${pathOf(node)} is within reach`);
      views.push({ place: way.join(" > "), lines: [...linesOf(runningScene()!), ...reach] });
      const next = choose(within, `${seed}${i}`, way, known);
      if (!next) break;
      way.push(pathOf(next));
      game.diary.steps.push(`look ${pathOf(next)}`);
      seedChance(i);
      await press(next, game.host);
    }
    await rest(game);
  }
  return views;
}

/** By host: how often buttons were pressed, and whether anything ever came of it. */
export const pressed = new Map<string, { count: number; works: boolean }>();

/**
 * Heroes only move, and to write takes a keyboard, as does having something to wipe out. Nobody
 * expects anything of an open tab, the look that is chosen, an empty place for a box, or a gift that
 * comes by an advert. And developers' buttons are for developers.
 */
const isSilent = (button: Node): boolean =>
  /figure|Lihui|timeboxsnode|daygiftnode|btn_clean/.test(button.name) ||
  pathOf(button).endsWith("gmNode") ||
  !button.get(Button)?.interactable ||
  button.get(Toggle)?.checked === true ||
  button.get(CardSkinItem)?.select.active === true;

/** Some buttons only scroll a page, play an emote, or turn into their opposite. */
function appearance(): string {
  const scene = runningScene()!;
  const places = scene.getAllBelow(ScrollView).map(({ content }) => content?.position.y);
  const figures = scene.getAllBelow(Skeleton).length;
  return [...linesOf(scene), ...places, figures, ...buttons().map(({ name }) => name)].join();
}

async function press(button: Node, host: string): Promise<void> {
  const name = `${host}: ${pathOf(button)}`;
  const record = pressed.get(name) ?? { count: 0, works: false };
  if (!isSilent(button)) pressed.set(name, record);
  record.count++;
  const before = appearance();
  // Whoever shares something leaves the game for a while.
  const leave = () => {
    record.works = true;
  };
  events.on(APP_HIDDEN, leave);
  tap(middleOf(button));
  // Some things show for a moment.
  for (const time of [0.3, PAUSE - 0.3]) {
    await run(time);
    record.works ||= appearance() !== before;
  }
  events.off(APP_HIDDEN, leave);
}

/** Some marks call after each start, until the player has looked. */
async function seeNews(): Promise<void> {
  tap(middleOf(MainScene.Instance!.navigation.toggleChalleng.node));
  arenaContestManager.hasShow = true;
  arenaContestManager.req_ArenaContestHomeReq();
  for (const { ID } of HeroIllustrate_getOpenItem()) heroIllustrateManager.deleteNew(ID);
  heroIllustrateManager.setRed();
  // Others only come with the first answer about cores.
  collectCoreManager.setCoreUpgradeRed();
  newplayerGift.setNewPlayerHasShow();
  // Those that are left would come one by one, whenever the battle page shows.
  autoPop.viewsType = [];
  // Only who is there hears of fights to which the world's channel called.
  const chat = ManagerLocalChatMsg.getInstance();
  const fights = chat.getLocalMsgCache(WorldChannel)?.filter(isFightRecord) ?? [];
  for (const fight of fights) chat.remove(fight, WorldChannel);
  // The notice board opens with each start, until it was seen that day.
  saveDailyFlag(false);
  await run(1);
}

/**
 * A button that wasn't pressed yet, if possible one that has just appeared. One that only one client
 * has seldom changes the choice.
 */
function choose(
  within: readonly Node[],
  seed: string,
  way: readonly string[],
  known: Set<string>,
): Node | undefined {
  const rank = (path: string) =>
    createHash("md5")
      .update(seed + path)
      .digest("hex");
  const choices = within
    .map((node) => ({ node, path: pathOf(node) }))
    .filter(({ path }) => !ELSEWHERE.test(path) && !way.includes(path))
    .map(({ node, path }) => ({ node, path, rank: rank(path) }))
    .sort((a, b) => (a.rank < b.rank ? -1 : 1));
  const next = choices.find(({ path }) => !known.has(path)) ?? choices[0];
  for (const { path } of choices) known.add(path);
  return next?.node;
}

/** Folded columns stay so until the client ends. */
function unfold(): void {
  for (const column of runningScene()!.getAllBelow(ButtonGroups))
    if (!column.open) column.onClick();
}

/** Its first tabs, from the top. */
async function showStart(page: Node): Promise<void> {
  // Closes what hangs open.
  tap({ x: 2, y: screen.height / 2 });
  for (const group of page.getAllBelow(ToggleGroup)) {
    const first = group.toggles.find(({ node }) => node.activeInTree);
    // The decks are no pages: one of them fights.
    if (!first || first.checked || group.node.name === "decks") continue;
    tap(middleOf(first.node));
    await run(0.5);
  }
  for (const view of page.getAllBelow(ScrollView))
    if (!(view instanceof PageView)) view.scrollTo({ x: 0, y: 0 });
  await run(1);
}
