/*
 * Checks the lord's panel against a player who is logged in anew for each test, with a talent
 * maximum of 20 and a challenge that caps levels at 10. The tests cover the count of talent points
 * in decks and in challenges, the server's answer to a change of lord, and a panel that is left
 * without a lord.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import type { DevilHeadPanel } from "./DevilHeadPanel";
import { lordPanel } from "./lordPanel.part";

beforeAll(prepareClient);

let panel: DevilHeadPanel;
beforeEach(() => {
  useRows({ ChallengeTable: [{ ID: 1, HeroLv: 10 }] });
  tab.Data.GetKeyValue_ConfigTable().NormalTalentMaxPoint = 20;
  logIn({ items: [{ staticId: 20002, level: 3 }] });
  panel = lordPanel(emptyScene(), { x: 320, y: 500 });
});

const spent = (...points: number[]) =>
  new proto.TalentData({ talentItems: [new proto.TalenItem({ points })] });

// Points are one per level after the first, up to the maximum of 20. Level 30 would give 29 but
// gets 20, and 20 - 15 leaves 5; level 8 gives 7; level 1 gives none.
test.each([
  [30, [10, 5], 5],
  [30, [20], 0],
  [8, [], 7],
  [1, [], 0],
])("a player of level %i who has given out %j has %i talent points left", (level, points, left) => {
  const { decks } = logIn({ level });
  // Deck 2 is also the one named to the panel below, so the points are read from there and not
  // from the deck in use.
  decks[2]!.talent = spent(...points);
  panel.initDevilDataOfUUID("item-20001", 2);
  const isDue = left > 0;
  expect(panel.getSkillReddotVisible()).toBe(isDue);
  // With nothing left the label is hidden, so its text doesn't matter.
  if (isDue) expect(panel.lbl_talent_left_count.text).toBe(String(left));
  expect(ReddotManager.getInstance().GetRedDotVisible(RedDotType.NewTalent)).toBe(isDue);
});

test("a challenge counts its own talents, up to its level, and leaves the deck's mark alone", () => {
  logIn({ level: 30 });
  // Turned off beforehand: the 5 points left over would turn it on if the challenge touched it.
  ReddotManager.getInstance().UpdateRedDot(RedDotType.NewTalent, false);
  const challengeData = new proto.RoleChallengeData({ challengeId: 1, talent: spent(4) });
  Role.Instance.challengeData = new proto.Msg_ChallengeGetInfoRsp({ challengeData });
  panel.setChallengeFlag(true);
  panel.initDevilDataOfUUID("item-20001");
  // The cap of 10 beats the player's level 30, which gives 10 - 1 = 9 points, and 9 - 4 spent
  // leaves 5.
  expect([panel.lbl_devil_level.text, panel.lbl_talent_left_count.text]).toEqual(["10", "5"]);
  expect(ReddotManager.getInstance().GetRedDotVisible(RedDotType.NewTalent)).toBe(false);
});

test("the lord that the server agrees to takes over in a challenge", async () => {
  connect();
  panel.setChallengeFlag(true);
  panel.initDevilDataOfUUID("item-20002");
  await run();
  // This challenge has no lord yet, so the answer has to create the record as well as fill it.
  const challengeData = new proto.RoleChallengeData({ challengeId: 1 });
  Role.Instance.challengeData = new proto.Msg_ChallengeGetInfoRsp({ challengeData });
  receive(Ptl.ChallengeSetLordRsp, { cardUuid: "item-20001" });
  expect(panel.getCurLordStaticID()).toBe(20001);
  expect(challengeData.lord).toMatchObject({ staticId: 20001, level: 1 });
});

test("without a lord there is nothing to read, and nothing opens", async () => {
  // A real lord is drawn first, so that the empty one has something to clear.
  panel.initDevilDataOfStaticID(20002, 3, [], false);
  expect(textOf(panel.node_devil)).toContain("堡垒");
  panel.initDevilDataOfStaticID(0, 0, [], false);
  await run();
  expect([panel.lbl_devil_name.text, panel.node_level.active]).toEqual(["", false]);
  tap(panel.node_devil);
  await run();
  expect(panel.node.parent?.child("prefab_CardDetail") ?? null).toBeNull();
});
