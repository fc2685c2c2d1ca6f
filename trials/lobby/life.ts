import { vi } from "vitest";
import { onError, runningScene } from "@/engine";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { run } from "@/testing/stage";
import { AllianceLines } from "../../server/alliances/lines";
import { Random } from "../../server/fight/Random";
import { paidBy } from "../../server/players/recharge";
import { settings } from "../../server/settings";
import { Diary, Game, newcomer, type Save } from "./Game";
import { HOSTS } from "./hosts";
import { look, type View } from "./look";
import { overnight } from "./overnight";
import { rest } from "./rest";
import { difference } from "./Sight";
import { step } from "./steps";

const { CTI_Gold, CTI_Diamond, CTI_RoleExp } = proto.ConstItemID;

/** Newcomers, and those for whom all is open; the last have an alliance. */
const CUPS = [10, 1500, 3000];
const LEVEL = 12;

/** Steps until a fight is won, and until the player is brought back from wherever it is. */
const FIGHT = 10;
const LOST = 15;
/** And in between, on average. */
const REST = 40;

/** Those who play on this device. */
const ACCOUNTS = ["小明", "小红"] as const;

/** Milliseconds, in which invitations run out. */
const PAUSE = 5 * 60_000;

export async function begin(random: Random): Promise<Save> {
  const cups = random.oneOf(CUPS);
  // To newcomers, lessons explain what the lobby has.
  const isNew = cups === CUPS[0];
  Object.assign(settings, { tutorial: isNew, behindTutorial: isNew });
  // On any day of a year.
  const day = Date.UTC(2028, 0, random.below(366));
  const game = await Game.start(newcomer(day, random.oneOf(HOSTS)));
  Object.assign(settings, { tutorial: false, behindTutorial: false });
  const { player, server } = game;
  Object.assign(player.role.rankData, { score: cups, maxScore: cups, historyMaxScore: cups });
  // The notice for those who have paid that much would come between others.
  paidBy(player).totalRecharge = 100;
  // Enough for the first talent.
  if (isNew) player.add({ [CTI_RoleExp]: 1000 });
  else {
    const { ExpLv } = tab.Data.RoleLevelTable.find(({ RoleLv }) => RoleLv === LEVEL)!;
    player.add({ [CTI_Gold]: 100_000, [CTI_Diamond]: 20_000, [CTI_RoleExp]: ExpLv });
    for (let i = 0; i < 20; i++)
      player.add({ [random.oneOf(tab.Data.ItemTable).ID]: 1 + random.below(100) });
  }
  if (cups === CUPS.at(-1)) {
    const given = { name: "叠塔", icon: 1, instruction: "", joinType: 0, joinMinScore: 0 };
    server.world.alliances.found(player, given);
  }
  return game.save();
}

interface Day {
  readonly diary: Diary;
  readonly end: Save;
}

/** Plays so many steps, and notes what a new start would show otherwise. */
export async function live(save: Save, seed: number, length: number): Promise<Day> {
  const diary = new Diary();
  const stopListening = onError((error, where) => diary.note(`${where}: ${error}`));
  const end = await play(save, seed, length, diary).catch((error) => {
    diary.note(`${error}`);
    return save;
  });
  stopListening();
  return { diary, end };
}

async function play(save: Save, seed: number, length: number, diary: Diary): Promise<Save> {
  const random = new Random(seed);
  const game = await Game.start(save, diary);
  for (let away = 0; diary.steps.length < length; ) {
    await step(random, game);
    const scene = runningScene()?.name;
    away = scene === "MainScene" ? 0 : away + 1;
    if (scene === "LoginScene") await game.logIn(random.oneOf(ACCOUNTS));
    else if (away === FIGHT) game.server.world.matches.of(game.player)?.win();
    else if (away === LOST || random.below(REST) === 0) await rest(game);
  }
  await rest(game);

  const end = game.save();
  // Robots would speak by chance, some at a login.
  const silence = vi.spyOn(AllianceLines.prototype, "report").mockReturnValue();
  const stood = await lookAt(game, end, seed);
  const fresh = await Game.start(end, diary);
  const anew = await lookAt(fresh, end, seed);
  silence.mockRestore();
  for (const [i, { place, lines }] of stood.entries()) {
    const other = anew[i];
    if (other?.place !== place) {
      diary.faults.set("What can be pressed", [`- ${place}`, `+ ${other?.place}`]);
      break;
    }
    const differences = difference(lines, other.lines);
    if (differences.length > 0) diary.faults.set(place, differences);
  }
  await overnight(fresh, random);
  return end;
}

/** At the same time, when to both has come what comes by the clock. */
async function lookAt(game: Game, { time }: Save, seed: number): Promise<View[]> {
  // What robots invite to is left to chance.
  game.server.world.invitations.robotsTurn = Number.POSITIVE_INFINITY;
  await rest(game);
  game.setTime(time + PAUSE);
  await run(10);
  // A lesson that has become due would wait for the next lobby.
  Net.pushLoaclMessage(LOCAL_MESSAGE.CheckGuide);
  await rest(game);
  return look(game, seed);
}

/** Which steps lead to a fault: what comes behind them is left out. */
export async function trace(
  save: Save,
  seed: number,
  length: number,
  line: string,
): Promise<string> {
  let [without, within] = [-1, length];
  while (within - without > 1) {
    const middle = Math.floor((without + within) / 2);
    const { diary } = await live(save, seed, middle);
    if ([...diary.faults.values()].flat().includes(line)) within = middle;
    else without = middle;
  }
  const { diary } = await live(save, seed, within);
  const steps = diary.steps.slice(0, within).slice(-8);
  return `after ${within} steps: ${steps.join("; ")}`;
}
