/*
 * Samples that open the talent tree and its summary in typical states. Each one logs a player in
 * first, then opens a popup and hands it its data. The tree reads the deck or the challenge from
 * the role, so these are set before `initView`; the summary is given its talents directly.
 */
import type { Samples } from "@/dev/samples";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import type { Talent } from "./Talent";
import { TalentCell } from "./TalentCell";

const noAction = { showAction: false } as const;

const items = [{ staticId: 11010, level: 5 }, { staticId: 13040, level: 3 }, { staticId: 20002 }];

/**
 * One argument for each tier, beginning with the first. Tiers at the end may be left out.
 */
const pointsOf = (...tiers: number[][]): proto.TalentData =>
  new proto.TalentData({ talentItems: tiers.map((points) => new proto.TalenItem({ points })) });

/**
 * The points go on the first deck, the same one that `initView(0)` shows.
 */
async function openTree(level: number, ...tiers: number[][]): Promise<Talent | null> {
  const { decks } = logIn({ level, items });
  Object.assign(decks[0]!, { talent: pointsOf(...tiers) });
  const tree = await openPopup("prefab/Talent", noAction);
  tree?.initView(0);
  tree?.setTipShow(true);
  return tree;
}

/**
 * 20 points in all: 3, 1, 4, 1, 5, 1 and 5 by tier.
 */
const full = [[2, 1], [0, 1], [1, 1, 2], [1], [3, 0, 2], [0, 1], [0, 5]];

/**
 * Level 4 gives 3 points, so the first sample has 2 left. Level 12 gives 11, of which the second
 * places 10.
 */
export default {
  "first points": () => openTree(4, [1]),
  "half of them": () => openTree(12, [2, 1], [1], [1, 3], [0, 1], [1]),
  "what one does": async () => {
    const tree = await openTree(4, [1]);
    tree?.tiers.content?.getBelow(TalentCell)?.showTips();
  },
  "all of them": async () => {
    const tree = await openTree(26, ...full);
    tree?.tiers.scrollTo("bottom");
  },
  "what they come to": async () => {
    const tree = await openTree(26, ...full);
    tree?.openSummary();
  },
  "of a challenge": async () => {
    useRows({ ChallengeTable: [{ ID: 1, TalentPoint: 9, ChalTitle: "精打细算" }] });
    logIn({ level: 15, items });
    const card = (staticId: number, level = 9) => new proto.FightCardData({ staticId, level });
    const challengeData = new proto.RoleChallengeData({
      challengeId: 1,
      lord: card(20002),
      cards: [11010, 12010, 13040].map((id) => card(id)),
      talent: pointsOf([3], [1]),
    });
    // Has to be on the role before the tree opens, as `initView` is only told that it is for a
    // challenge, not which one.
    Object.assign(Role.Instance, {
      challengeData: new proto.Msg_ChallengeGetInfoRsp({ challengeData }),
    });
    const tree = await openPopup("prefab/Talent", noAction);
    tree?.initView(0, true);
  },
  summary: async () => {
    logIn({ items });
    const totals = await openPopup("prefab/talentTotalInfo", noAction);
    // `true` means that the talents are given, so no deck is read.
    totals?.setData(true, pointsOf(...full).talentItems);
  },
  "summary of none": async () => {
    logIn({ items });
    const totals = await openPopup("prefab/talentTotalInfo", noAction);
    // With no talents at all, both lists show their empty line.
    totals?.setData(true, []);
  },
} satisfies Samples;
