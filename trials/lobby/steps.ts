import { loadScene, runningScene, screen } from "@/engine";
import { nodesAt } from "@/engine/touch/hitTest";
import { lobby } from "@/Logic/Main/lobby";
import { proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { closePopups } from "@/testing/lobby";
import { drag, middleOf, run, tap } from "@/testing/stage";
import type { Random } from "../../server/fight/Random";
import { countEachDeed } from "../../server/players/deeds";
import { sendMail } from "../../server/players/mails";
import { itemReward } from "../../server/players/rewards";
import { seasonsEnd } from "../../server/players/season";
import { nextWeek, now, startOf, today } from "../../server/time";
import { buttons } from "./fingers";
import type { Game } from "./Game";
import { pathOf } from "./Sight";

/* What happens in a life. */

/** Answers what it was. */
type Step = (random: Random, game: Game) => string | Promise<string>;

/** By how often it comes. */
const STEPS: readonly (readonly [weight: number, step: Step])[] = [
  [700, press],
  [80, touch],
  [50, swipe],
  [50, slowDown],
  [40, breakLine],
  [40, closeAll],
  [10, openLobby],
  [40, doDeeds],
  [10, getMail],
  [20, sleep],
  [20, (random) => passTo("midnight", startOf(today() + 1), random)],
  [3, (random) => passTo("a week's end", nextWeek(), random)],
  [2, (random) => passTo("a season's end", seasonsEnd(), random)],
];

const lots = STEPS.flatMap(([weight, step]) => Array<Step>(weight).fill(step));

export async function step(random: Random, game: Game): Promise<string> {
  const what = await random.oneOf(lots)(random, game);
  await run(some(random, 1.5));
  if (random.below(3) === 0 && runningScene()?.find("btnReconnect", true)) tap("btnReconnect");
  return what;
}

/** Tenths of seconds. */
const some = (random: Random, most: number): number => random.below(10 * most) / 10;

const somewhere = (random: Random) => ({
  x: random.below(screen.width),
  y: random.below(screen.height),
});

// --- The player ---

function press(random: Random): string {
  const all = buttons();
  if (all.length === 0) return "nothing to press";
  const button = random.oneOf(all);
  const name = pathOf(button);
  const place = middleOf(button);
  tap(place);
  if (random.below(5) > 0) return `tap ${name}`;
  tap(place);
  return `tap twice ${name}`;
}

function touch(random: Random): string {
  const place = somewhere(random);
  const [top] = nodesAt(place);
  tap(place);
  return `touch ${top && pathOf(top)}`;
}

async function swipe(random: Random): Promise<string> {
  await drag(somewhere(random), random.below(600) - 300, random.below(600) - 300);
  return "drag";
}

function closeAll(): string {
  closePopups();
  return "all closes";
}

async function openLobby(): Promise<string> {
  if (lobby()) await loadScene("MainScene");
  return "the lobby opens anew";
}

// --- The line ---

function slowDown(random: Random, { server }: Game): string {
  server.delay = random.below(2) * some(random, 2);
  return `answers come ${server.delay} s late`;
}

async function breakLine(random: Random, { server }: Game): Promise<string> {
  server.cut();
  await run(some(random, 3));
  return "the line breaks";
}

// --- What the server tells of ---

function doDeeds(random: Random, { player }: Game): string {
  countEachDeed(player, 1 + random.below(5));
  return "deeds";
}

function getMail(_random: Random, { player }: Game): string {
  const rewards = [itemReward(proto.ConstItemID.CTI_Diamond, 10)];
  sendMail(player, { title: "奖励", content: "请收下", rewards });
  return "a mail";
}

// --- Time ---

function sleep(random: Random): string {
  pass(random.below(6 * 3600));
  return "hours pass";
}

/** The last seconds before it are played, as are the first behind it. */
async function passTo(name: string, time: number, random: Random): Promise<string> {
  pass(Math.max(0, time - now() - random.below(5)));
  await run(random.below(8));
  return name;
}
