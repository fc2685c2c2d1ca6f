import { loadScene, runningScene, type Vec2 } from "@/engine";
import { nodesAt } from "@/engine/touch/hitTest";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { GuideController } from "@/Logic/Guide/GuideController";
import { MainScene } from "@/Logic/Main/MainScene";
import { Waiting } from "@/Logic/Utils/Waiting";
import { followGuide } from "@/testing/followGuide";
import { closePopups } from "@/testing/lobby";
import { middleOf, run, tap } from "@/testing/stage";
import { seedChance } from "./chance";
import { buttons, isInReach, leave, popups, waysOut } from "./fingers";
import type { Game } from "./Game";
import { customer } from "./hosts";
import { pathOf } from "./Sight";

/** Until nothing is under way: so many windows may wait for their turn, and words of lessons. */
const PATIENCE = 200;

export const TABS = [
  "toggleBattle",
  "toggleShop",
  "toggleSummonCard",
  "toggleDeck",
  "toggleChalleng",
  "toggleAlliance",
] as const;

/** Back to the lobby, with nothing under way, as players go. Notes what is in their way. */
export async function rest(game: Game): Promise<void> {
  // What a tap on the way out brings is the same for another client.
  seedChance(0);
  await run(Math.max(game.server.delay, customer.paysAfter) + 1);
  game.server.delay = 0;
  customer.paysAfter = 0;
  for (let quiet = 0, steps = 0; quiet < 3; quiet++) {
    await run(0.5);
    const trap = steps++ < PATIENCE ? await goOn(game) : `It never ends${lesson()}`;
    if (trap) {
      game.diary.note(trap);
      closePopups();
      GuideController.CancelGuide();
      await loadScene("MainScene");
      await run(3);
      return;
    }
    if (trap === null) quiet = -1;
  }
  // A page may have another one behind it, with a way back, or a menu that hangs open.
  for (const place of waysOut(runningScene()!)) {
    if (outOfReach().length === 0) return;
    tap(place);
    await run(0.5);
  }
  for (const lack of outOfReach()) game.diary.note(lack);
}

/** Turns to a page by its tab. */
export async function showPage(game: Game, tab: (typeof TABS)[number]): Promise<void> {
  game.diary.steps.push(tab);
  tap(middleOf(MainScene.Instance!.navigation[tab].node));
  await rest(game);
}

function lesson(): string {
  const row = GuideController.Instance?.runningGuideData;
  return row ? `, in lesson ${row.GuidID}` : "";
}

/** Null after a step on the way, undefined at its end; else what it is that can't be left. */
async function goOn(game: Game): Promise<string | null | undefined> {
  const scene = runningScene()!;
  const popup = popups().at(-1);
  // Developers' commands, which cover buttons until one is sent.
  const commands = scene.find("gmnode", true);
  if (commands) commands.active = false;

  if (Reconnect._ins?.node.active) {
    tap("btnReconnect");
    await run(3);
  } else if (scene.name === "LoginScene") await game.logIn();
  else if (GuideController.isGuiding() && (await followGuide())) return null;
  else if (popup) {
    const isOnTop = () => popups().at(-1) === popup;
    if (!(await leave(popup, isOnTop))) return `No way out of ${popup.name}`;
  } else if (!MainScene.Instance) {
    game.server.world.matches.of(game.player)?.win();
    await run(3);
    const isThere = () => runningScene() === scene && popups().length === 0;
    if (!(await leave(scene, isThere))) return `No way out of ${scene.name}`;
  } else if (!GuideController.isGuiding() && !Waiting.getWaitingNode()) {
    // It lies over the upper edge of what opens.
    const banner = buttons().find((button) => pathOf(button).endsWith("banner/btn_closed"));
    if (!banner) return undefined;
    tap(middleOf(banner));
  }
  return null;
}

/** Of what the lobby always has. */
function outOfReach(): string[] {
  const { navigation, pageView } = MainScene.Instance!;
  const page = pageView.currentPage?.name;
  const tabs = TABS.map((tab) => navigation[tab].node).filter((tab) => !isInReach(tab));
  return [
    ...tabs.map((tab) => `${tab.name} is out of reach on ${page}, below ${topAt(middleOf(tab))}`),
    ...(pageView.draggable ? [] : [`${page} can't be turned`]),
  ];
}

function topAt(place: Vec2): string {
  const [top] = nodesAt(place);
  return top ? pathOf(top) : "nothing";
}
