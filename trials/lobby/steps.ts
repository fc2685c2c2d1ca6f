/*
 * Plays one random deed of a simulated life at a time: something the player does, the line does,
 * the server sends, or the clock brings. The loop in life.ts calls it with a seeded random source
 * and the running game; a weighted draw picks the deed, the deed acts on client or server and
 * answers a short description, and that goes into the diary. The diary is also the memory for
 * later choices, and its length tells the loop when to stop. Choices here are drawn from the
 * random source passed in, so that a seed can be played again, as trace does.
 */
import { runningScene, screen } from "@/engine";
import { nodesAt } from "@/engine/touch/hitTest";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { answerInvitation } from "@/Logic/Friend/pendingInvitation";
import { GuideController } from "@/Logic/Guide/GuideController";
import { leaveGame } from "@/Logic/Login/leaveGame";
import { AutoPop_SpreadCardType } from "@/Logic/Main/AutoPop/AutoPop";
import { lobby } from "@/Logic/Main/lobby";
import { MainScene } from "@/Logic/Main/MainScene";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { LoadScene } from "@/Logic/Utils/GameUtils";
import { buyDaiJinJuan } from "@/Logic/Utils/SdkManager/purchases";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { followGuide } from "@/testing/followGuide";
import { closePopups } from "@/testing/lobby";
import { drag, middleOf, run, tap } from "@/testing/stage";
import type { Random } from "../../server/fight/Random";
import { countEachDeed } from "../../server/players/deeds";
import { sendMail } from "../../server/players/mails";
import { itemReward } from "../../server/players/rewards";
import { seasonsEnd } from "../../server/players/season";
import { robotNear } from "../../server/robots";
import { nextWeek, now, startOf, today } from "../../server/time";
import { buttons, popups } from "./fingers";
import type { Game } from "./Game";
import { customer, visitClub } from "./hosts";
import { pathOf } from "./Sight";

/* What happens in a life. */

/** Answers what it was. */
type Step = (random: Random, game: Game) => string | Promise<string>;

/** Seconds until one has surely begun. */
const FIGHT_BEGINS = 10;

/** By how often it comes. */
const STEPS: readonly (readonly [weight: number, step: Step])[] = [
  [700, press],
  [80, touch],
  [50, swipe],
  [50, slowDown],
  [40, breakLine],
  [40, closeAll],
  [10, openLobby],
  [60, learn],
  [30, buy],
  [10, fight],
  [20, seeAdvert],
  [20, jump],
  [5, logOut],
  [10, visit],
  [40, doDeeds],
  [10, getMail],
  [20, sleep],
  [20, (random) => passTo("midnight", startOf(today() + 1), random)],
  [3, (random) => passTo("a week's end", nextWeek(), random)],
  [2, (random) => passTo("a season's end", seasonsEnd(), random)],
];

/**
 * Each step stands here as often as its weight says, so that an even draw becomes a weighted one:
 * the weights add up to 1220, of which 700 are presses.
 */
const lots = STEPS.flatMap(([weight, step]) => Array<Step>(weight).fill(step));

/**
 * One call adds one entry, and only after the deed is done, so a deed that looks into the diary
 * doesn't find itself there.
 */
export async function step(random: Random, game: Game): Promise<void> {
  game.diary.steps.push(await random.oneOf(lots)(random, game));
  await run(some(random, 1.5));
  // The draw comes before the look at the scene, so it is used up whether or not the button shows.
  if (random.below(3) === 0 && runningScene()?.find("btnReconnect", true)) tap("btnReconnect");
}

/** Tenths of seconds. */
const some = (random: Random, most: number): number => random.below(10 * most) / 10;

const somewhere = (random: Random) => ({
  x: random.below(screen.width),
  y: random.below(screen.height),
});

// --- The player ---

/** Neither a lesson nor a lost line holds the player up. */
const isFree = (): boolean =>
  lobby() !== null && !GuideController.isGuiding() && !Reconnect._ins?.node.active;

/** What has just appeared tempts most; else what was pressed least on that page. */
function press(random: Random, { diary }: Game): string {
  const all = buttons().map((button) => ({ name: pathOf(button), place: middleOf(button) }));
  // Must come before inReach is replaced, or nothing would ever be new. Since only presses replace
  // it, new means not there at the last press.
  const news = all.filter(({ name }) => !diary.inReach.has(name));
  diary.inReach = new Set(all.map(({ name }) => name));
  const choices = news.length > 0 && random.below(5) > 0 ? news : all;
  if (choices.length === 0) return "nothing to press";
  const page = MainScene.Instance?.pageView.currentPage?.name ?? runningScene()?.name;
  // Four draws, which may hit the same button twice. The text has to be exactly what is returned
  // below, since the count looks for it among the diary's steps.
  const some = Array.from({ length: 4 }, () => random.oneOf(choices)).map(({ name, place }) => {
    const what = `tap ${name} on ${page}`;
    return { what, place, count: diary.steps.filter((step) => step === what).length };
  });
  // On a tie the earlier draw stays: of the counts 2, 0, 0, 5 it is the second.
  const { what, place } = some.reduce((a, b) => (b.count < a.count ? b : a));
  tap(place);
  if (random.below(5) === 0) tap(place);
  return what;
}

function touch(random: Random): string {
  const place = somewhere(random);
  // Looked up before the tap, which may change what lies there.
  const [top] = nodesAt(place);
  tap(place);
  return `touch ${top && pathOf(top)}`;
}

async function swipe(random: Random): Promise<string> {
  // Each way from -300 to 299.
  await drag(somewhere(random), random.below(600) - 300, random.below(600) - 300);
  return "drag";
}

/** What a lesson shows just now. */
async function learn(random: Random, game: Game): Promise<string> {
  return (await followGuide()) ? "the lesson goes on" : press(random, game);
}

/** At the host it may take a while. */
function buy(random: Random): string {
  const { ID, GoodsDesc } = random.oneOf(tab.Data.RechargeTable);
  // The text is the same if nothing was bought because the player wasn't free.
  if (isFree()) buyDaiJinJuan(ID);
  return `buy ${GoodsDesc}`;
}

const fights: Readonly<Record<string, (game: Game) => void>> = {
  "a ranked fight": () => FightLoader.Instance.MatchPvP(),
  "a training fight": () => FightLoader.Instance.MatchTraining(),
  "a fight together": () => FightLoader.Instance.MatchPvE(),
  "a friend's fight": joinFriend,
};

/** A friend has called, and the player comes. */
function joinFriend({ player, server }: Game): void {
  const { id, rankData } = player.role;
  const terms = { type: proto.FightType.FriendPvp, bSenior: false, raidID: 0 };
  // The invitation comes first, as its room is what the answer names.
  const { roomID } = server.world.invitations.invite(robotNear(rankData.score), id, terms);
  answerInvitation(new proto.FriendFightInvitationData({ ...terms, roomID }), true);
}

/** From wherever the player is. What was bought before is paid in the middle of it. */
async function fight(random: Random, game: Game): Promise<string> {
  if (!isFree()) return "no fight";
  // Has to be set before buying: the host reads it when it is asked for the payment. The wait
  // below is a second longer, so the payment falls into it.
  customer.paysAfter = FIGHT_BEGINS;
  const bought = buy(random);
  const [name, begin] = random.oneOf(Object.entries(fights));
  begin(game);
  await run(FIGHT_BEGINS + 1);
  const scene = runningScene()?.name;
  // Windows are only a fault while the server still has the player in a fight; it may be over by
  // now, or never have begun.
  if (game.server.world.matches.isFighting(game.player))
    for (const popup of popups()) game.diary.note(`${popup.name} lies over a fight in ${scene}`);
  return `${bought}, ${name}`;
}

/** If it runs just now. */
function seeAdvert(random: Random): string {
  const { NewCardSummon, PeakMatch, DaTaoSha } = AutoPop_SpreadCardType;
  const type = random.oneOf([NewCardSummon, PeakMatch, DaTaoSha]);
  Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_AutoPop_Spread, { type, time: 0 });
  return `an advert for ${AutoPop_SpreadCardType[type]}`;
}

/** As tasks, adverts and whatever the player lacks lead there. */
function jump(random: Random): string {
  const page = random.oneOf(Object.values(NodeLayerName));
  if (isFree()) lobby()?.showNodeLayer(page);
  return `jump to ${page}`;
}

function logOut(): string {
  // The loop in life.ts logs in again once it finds LoginScene, maybe with the other account.
  if (isFree()) leaveGame();
  return "log out";
}

/** By the host's own button, which lies above the page. */
function visit(): string {
  if (popups().at(-1)?.name === "prefab_GameClubViewNode") visitClub();
  return "visit the club";
}

function closeAll(): string {
  if (isFree()) closePopups();
  return "all closes";
}

function openLobby(): string {
  // Asks less than isFree does, so this can also happen amid a lesson or with the line lost.
  if (lobby()) LoadScene("MainScene");
  return "the lobby opens anew";
}

// --- The line ---

function slowDown(random: Random, { server }: Game): string {
  // The first factor is 0 half of the time, which ends an earlier delay. Else up to 1.9 s: with 1
  // and 1.2, answers take 1.2 s and payments 6 s, until the next such step or a rest.
  server.delay = random.below(2) * some(random, 2);
  customer.paysAfter = 5 * server.delay;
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
  // Stops 0 to 4 seconds short of the time. With only 2 seconds left and a draw of 4 it would be
  // -2, so the clock stays where it is.
  pass(Math.max(0, time - now() - random.below(5)));
  await run(random.below(8));
  return name;
}
