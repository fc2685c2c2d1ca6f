/*
 * Brings the challenge pages and popups into fixed states for a look at them. page() opens the
 * lobby with a made-up player and record, and fightPage() and deckPage() go on from there. The
 * samples at the end differ in the numbers they put into the record or in the popup they open on
 * top.
 */
import type { Samples } from "@/dev/samples";
import { Role } from "@/Logic/Common/account/Role";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { proto } from "@/Protocol/client_protocol";
import { openLobby, showPage } from "@/testing/lobby";
import { ChallengeMain } from "./ChallengeMain";

const DAY = 86_400;

/**
 * Four challenges in a row, each of three days and starting as the one before ends. The first
 * began a day and 4000 seconds ago, so it is running; the second starts in two days less 4000
 * seconds.
 */
const infos = (first: number): proto.ChallengeInfo[] =>
  [0, 1, 2, 3].map((i) => {
    const startUTC = getServerUtcTime() + DAY * (3 * i - 1) - 4000;
    // Numbers wrap from 8 to 1: infos(7) gives 7, 8, 1, 2.
    const challengeId = ((first + i - 1) % 8) + 1;
    return new proto.ChallengeInfo({ challengeId, startUTC, endUTC: startUTC + 3 * DAY });
  });

const card = (staticId: number) => new proto.FightCardData({ staticId, level: 5 });

/**
 * Levels go round from 1 to 4 and counts rise by 3, so the cards differ: the first has level 1 and
 * count 1, the sixth level 2 and count 16.
 */
const items = [11030, 12010, 12020, 12030, 13010, 13020, 13040, 14010, 14050, 20002, 20003].map(
  (staticId, i) => ({ staticId, level: 1 + (i % 4), count: 1 + 3 * i }),
);

/** The lobby's page, with a challenge of that number. */
async function page(
  challengeId: number,
  record: Partial<proto.RoleChallengeData> = {},
): Promise<ChallengeMain> {
  const lobby = await openLobby({
    level: 15,
    rankData: { score: 3000, historyMaxScore: 3000 },
    items,
  });
  const deck = { cards: [13040, 12010, 11010, 11020, 14010].map(card), lord: card(20001) };
  // Written straight into the role, without a message from the server, so page() calls initView()
  // itself afterwards. The given record is spread last and wins over the defaults.
  Role.Instance.challengeData = new proto.Msg_ChallengeGetInfoRsp({
    challengeInfos: infos(challengeId),
    challengeData: new proto.RoleChallengeData({ challengeId, winCount: 3, ...deck, ...record }),
  });
  await showPage(NodeLayerName.ChallengLayer);
  const page = lobby.node.getBelow(ChallengeMain)!;
  page.initView();
  return page;
}

async function fightPage(record: Partial<proto.RoleChallengeData>): Promise<ChallengeMain> {
  const main = await page(5, { awardCount: 3, ...record });
  // Makes the next initView() open the page for fights, as if the player came back from one.
  ChallengeMain.cancleFight = true;
  main.initView();
  return main;
}

async function deckPage(challengeId: number): Promise<void> {
  const main = await page(challengeId, { awardCount: 3 });
  // The lobby tells its page first that it has been chosen.
  main.scheduleOnce(() => main.changeTeam(), 0.5);
}

export default {
  // As many rewards taken as fights won, three each, so that no waiting reward leads away from the
  // hub.
  hub: () => page(1, { failCount: 1, awardCount: 3 }),
  "hub, at the first grade": async () => {
    await openLobby({ rankData: { score: 60, historyMaxScore: 60 } });
    await showPage(NodeLayerName.ChallengLayer);
  },
  "before a fight": () => fightPage({ failCount: 1 }),
  "a reward's turn": () => fightPage({ winCount: 7 }),
  "too many defeats": () => fightPage({ failCount: 3 }),
  "a reward from nearby": async () => {
    const main = await fightPage({});
    main.tofightnode.onAwardTouch(6);
  },
  deck: () => deckPage(5),
  "deck, with forbidden cards": () => deckPage(2),
  details: async () => {
    await page(4);
    const detail = await openPopup("prefab/ChanllengeDeatilLayer");
    // The first of infos(4) is running, so the popup offers the way in; the sample after this
    // takes the second, which is still to come.
    detail?.setView(infos(4)[0]!);
  },
  "details of one to come": async () => {
    await page(4);
    const detail = await openPopup("prefab/ChanllengeDeatilLayer");
    detail?.setView(infos(4)[1]!);
  },
  rules: async () => {
    await page(4);
    const rules = await openPopup("prefab/ChanllengeDocLayer");
    rules?.setview(infos(8)[0]!);
  },
} satisfies Samples;
