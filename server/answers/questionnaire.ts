/*
 * Runs a questionnaire that is open to each player for a week of their own. The first look, once
 * the function is open to them, sets the start; a submission has to come before the week is out
 * and answer every question in the table. The stored answers are also the mark that the reward was
 * given, so there is no separate flag.
 */
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import {
  isProvince,
  LONGEST_ANSWER,
  leastOptions,
} from "@/Logic/QuestionnaireSurvey/question.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { isOpen } from "../players/gates";
import { giveInGroups } from "../players/give";
import { keep } from "../players/PlayerData";
import { now } from "../time";

const { OpenFunctionName_QuestionnaireSurvey } = tab.OpenFunctionName;
const { QuestionnaireType_SingleSelect, QuestionnaireType_Filling } = tab.QuestionnaireType;
const { Succeed, Failed, ActivityOver, AlreadyReceived } =
  proto.Msg_SubmitQuestionReceiveRewardRsp.ErrorCode;

/** Seconds from a player's first look at it. */
const DURATION = 7 * 24 * 60 * 60;

/** Seconds by which a device may be behind: at the first look it has begun there, too. */
const LAG = 60;

/**
 * A `start` of 0 means that the player hasn't looked yet, and null `answers` that nothing was
 * accepted yet.
 */
const questionnaireOf = keep<{
  questionnaire: { start: number; answers: Record<number, string[]> | null };
}>({ questionnaire: { start: 0, answers: null } });

answer(Ptl.GetQuestionReq, (_message, player) => {
  const { questionnaire } = questionnaireOf(player);
  // While it is closed to the player no answer is sent and the week doesn't begin.
  if (!isOpen(player, OpenFunctionName_QuestionnaireSurvey)) return;
  // Assigns only while `start` is 0, so later looks leave the deadline where it is.
  questionnaire.start ||= now();
  player.send(Ptl.GetQuestionRsp, {
    startUTC: questionnaire.start - LAG,
    overUTC: questionnaire.start + DURATION,
    bReceivedReward: questionnaire.answers !== null,
  });
});

answer(Ptl.SubmitQuestionReceiveRewardReq, ({ answers }, player) => {
  const { questionnaire } = questionnaireOf(player);
  const refuse = (result: number) => player.send(Ptl.SubmitQuestionReceiveRewardRsp, { result });
  // Checked before the time, so whoever has answered hears so even after their week.
  if (questionnaire.answers) return refuse(AlreadyReceived);
  // This also turns away players who never looked: with a `start` of 0 the deadline lies far
  // behind `now()`, so the gate needn't be asked again.
  if (now() >= questionnaire.start + DURATION) return refuse(ActivityOver);
  const questions = tab.Data.QuestionnaireSurveyTable;
  // A question left out gets an empty map, which `isAnswer` refuses for every type, as it has
  // neither a text at position 1 nor enough options.
  const answerTo = ({ ID }: tab.QuestionnaireSurveyTable) =>
    answers.find((given) => given.ID === ID)?.answers ?? new Map<number, string>();
  if (!questions.every((question) => isAnswer(question, answerTo(question)))) return refuse(Failed);
  // Goes by the table's questions, so ids that the client made up aren't stored. Only the texts
  // are kept, without their positions.
  questionnaire.answers = Object.fromEntries(
    questions.map((question) => [question.ID, [...answerTo(question).values()]]),
  );
  const rewards = tab.Data.QuestionnaireSurveyRewardTable.map(rewardOf);
  player.send(Ptl.SubmitQuestionReceiveRewardRsp, {
    result: Succeed,
    rewardList: giveInGroups(player, rewards),
  });
});

function isAnswer(
  { QuestionType, Option }: tab.QuestionnaireSurveyTable,
  answers: ReadonlyMap<number, string>,
): boolean {
  const least = leastOptions(QuestionType);
  if (least === 0) {
    const text = answers.get(1);
    // A written answer has to be the sole entry and stand at position 1.
    if (text === undefined || answers.size > 1) return false;
    const isFree = QuestionType === QuestionnaireType_Filling;
    // Spreading the text counts code points, so a character that takes two UTF-16 units counts
    // once.
    return isFree ? [...text].length <= LONGEST_ANSWER : isProvince(text);
  }
  const most = QuestionType === QuestionnaireType_SingleSelect ? 1 : Option.length;
  // Positions start at 1, so position 2 has to carry the text of `Option[1]`. One outside the list
  // finds undefined and is refused. As the keys of a map are unique, no position can be counted
  // twice.
  const exist = [...answers].every(([position, text]) => Option[position - 1] === text);
  return exist && least <= answers.size && answers.size <= most;
}
