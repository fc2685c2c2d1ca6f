/*
 * Puts the questionnaire window into named states to look at. Each sample logs in and opens the
 * window; those of a question then call the window's own handlers to start, go on and select.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { logIn } from "@/testing/player";
import { ManagerQuestion } from "./ManagerQuestion";
import type { QuestionnaireSurveyLayer } from "./QuestionnaireSurveyLayer";
import { QuestionToggle } from "./QuestionToggle";

async function open(): Promise<QuestionnaireSurveyLayer | null> {
  logIn();
  // Saved before the window reads it: 604800 - 3000 = 601800 seconds, which is 6 days, 23 hours
  // and 10 minutes.
  ManagerQuestion.getInstance().saveOverUTCTimes(getServerUtcTime() + 7 * 86400 - 3000);
  const window = await openPopup("prefab/QuestionnaireSurveyLayer", { showAction: false });
  window?.initData();
  return window;
}

/** Goes on to a question, from 1, whatever was answered before. */
async function question(number: number, ...selected: number[]): Promise<void> {
  const window = await open();
  window?.onClickStart();
  // The start already shows question 1, so question 3 takes two steps.
  for (let i = 1; i < number; i++) window?.onClickNext();
  const toggles = window?.node_question.getAllBelow(QuestionToggle) ?? [];
  const options = toggles.filter(({ node }) => node.activeInTree);
  // Positions count from 1; one without an option is passed over.
  for (const position of selected) options[position - 1]?.onClickTouch();
}

export default {
  "the start": open,
  "one answer": () => question(1, 2),
  "several answers": () => question(3, 2, 3),
  "nothing selected yet": () => question(5),
  "a province": () => question(7),
  "the last question": () => question(8),
} satisfies Samples;
