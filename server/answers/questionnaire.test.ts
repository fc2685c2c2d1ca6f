/*
 * Fills in the questionnaire as a client would and checks the reward, the time limit and each way
 * in which an answer can be wrong. `guest` makes a player who has already looked once, and its
 * `submit` answers all questions of the table well, except those of one type that a test wants
 * answered otherwise.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";
import { now } from "../time";

const WEEK = 7 * 24 * 3600;
const { Succeed, Failed, ActivityOver, AlreadyReceived } =
  proto.Msg_SubmitQuestionReceiveRewardRsp.ErrorCode;
const { QuestionnaireType_SingleSelect, QuestionnaireType_MultiSelect } = tab.QuestionnaireType;
const { QuestionnaireType_Filling, QuestionnaireType_MustFilling } = tab.QuestionnaireType;

/**
 * Positions count from 1, as the server expects them.
 */
type Answers = [position: number, text: string][];

/** Null for none. */
type Wrong = (options: readonly string[]) => Answers | null;

/**
 * With a count of 2 this gives `[[1, first], [2, second]]`, each text being the option's own.
 */
const optionsOf = (Option: readonly string[], count: number): Answers =>
  Option.slice(0, count).map((text, i) => [i + 1, text]);

function answersTo({ Option, QuestionType }: tab.QuestionnaireSurveyTable): Answers {
  if (QuestionType === QuestionnaireType_SingleSelect) return optionsOf(Option, 1);
  if (QuestionType === QuestionnaireType_MultiSelect) return optionsOf(Option, 2);
  return [[1, QuestionType === QuestionnaireType_MustFilling ? "广西壮族自治区" : ""]];
}

/**
 * The first look starts the player's week. Its answer isn't read, because with too few cups none
 * comes; the inbox is cleared so that a later `look` can't take the old answer for its own.
 */
function guest(cups = 320) {
  const client = new TestPlayer({ rankData: new proto.RankData({ historyMaxScore: cups }) });
  client.send(Ptl.GetQuestionReq);
  client.inbox.clear();
  return {
    client,
    look() {
      client.send(Ptl.GetQuestionReq);
      return client.received(Ptl.GetQuestionRsp);
    },
    /** `type`: the questions that get other answers than good ones. */
    submit(type?: tab.QuestionnaireType, other: Wrong = () => null) {
      // Returning an empty list leaves the question out of the message altogether, which is how a
      // null from `other` becomes a missing answer. Without a `type` no question matches, so all
      // get good answers.
      const answers = tab.Data.QuestionnaireSurveyTable.flatMap((question) => {
        const given = question.QuestionType === type ? other(question.Option) : answersTo(question);
        return given
          ? new proto.QuestionnaireSurveyData({ ID: question.ID, answers: new Map(given) })
          : [];
      });
      client.send(Ptl.SubmitQuestionReceiveRewardReq, { answers });
      return client.received(Ptl.SubmitQuestionReceiveRewardRsp).result;
    },
  };
}

test("answers are rewarded once, and kept", () => {
  const { client, look, submit } = guest();
  expect(look().bReceivedReward).toBe(false);
  const { diamond } = client.player.role;
  // The calls run in this order, so the second meets the answers that the first has stored. The
  // 100 diamonds below are thus one reward, not two.
  expect([submit(), submit()]).toEqual([Succeed, AlreadyReceived]);
  expect(client.player.role.diamond).toBe(diamond + 100);
  expect(look().bReceivedReward).toBe(true);
  expect(JSON.stringify(client.player.data)).toContain("广西壮族自治区");
});

test("it lasts a week from the first look, which takes enough cups", () => {
  const { look, submit } = guest();
  const { startUTC, overUTC } = look();
  expect(overUTC - now()).toBe(WEEK);
  // Devices may be a little behind.
  expect(startUTC).toBeLessThan(now() - 2);
  // One second before the end the questionnaire is still open, and looking again hasn't moved its
  // end.
  pass(WEEK - 1);
  expect(look().overUTC).toBe(overUTC);
  // At exactly one week it is over: the end itself no longer belongs to the time allowed.
  pass(1);
  expect(submit()).toBe(ActivityOver);
  // With 319 cups the look is ignored, so this player's week never began, and the submission
  // counts as too late.
  expect(guest(319).submit()).toBe(ActivityOver);
});

// Each row spoils the questions of one type and leaves the others right, so a refusal can only
// come from that one mistake.
test.each<[string, tab.QuestionnaireType, Wrong]>([
  ["a question without an answer", QuestionnaireType_Filling, () => null],
  ["an option that doesn't exist", QuestionnaireType_SingleSelect, () => [[1, "没有"]]],
  ["two options in place of one", QuestionnaireType_SingleSelect, (all) => optionsOf(all, 2)],
  ["a single option of several", QuestionnaireType_MultiSelect, (all) => optionsOf(all, 1)],
  ["a place that is no province", QuestionnaireType_MustFilling, () => [[1, "月球"]]],
  ["a text that is too long", QuestionnaireType_Filling, () => [[1, "长".repeat(151)]]],
])("%s is refused, and can be put right", (_, type, wrong) => {
  const { client, submit } = guest();
  const { diamond } = client.player.role;
  expect([submit(type, wrong), client.player.role.diamond]).toEqual([Failed, diamond]);
  // The refusal stored nothing and used nothing up, so the same player can still succeed.
  expect(submit()).toBe(Succeed);
});
