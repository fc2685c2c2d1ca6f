/*
 * Answers the whole questionnaire, then goes on tapping the commit button and prints when the
 * reward popup appears and which hint is on show. Its findings are in the log, not in its
 * expectation.
 */
import { beforeAll, expect, test } from "vitest";
import { QuestionButton } from "@/Logic/Main/battle/buttons/QuestionButton";
import { lobby } from "@/Logic/Main/lobby";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { enterLobby } from "@/testing/activityWindow";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf, typeText } from "@/testing/stage";
import { QuestionToggle } from "./QuestionToggle";
beforeAll(prepareClient);
test("x", async () => {
  const server = new ServerInside();
  await enterLobby(server, "x", 320);
  lobby()!.node.getBelow(QuestionButton)!.press();
  await run(1);
  const window = openedPopup("prefab/QuestionnaireSurveyLayer")!;
  tap("btn_start");
  // Follows the order of the table, which has to be the order in which the window asks.
  for (const { QuestionType } of tab.Data.QuestionnaireSurveyTable) {
    await run(0.5);
    if (QuestionType === tab.QuestionnaireType.QuestionnaireType_MustFilling) typeText("edit_input", "广东");
    else if (QuestionType !== tab.QuestionnaireType.QuestionnaireType_Filling)
      for (const o of window.node_question.getAllBelow(QuestionToggle).filter((o) => o.node.activeInTree).slice(0, QuestionType === tab.QuestionnaireType.QuestionnaireType_SingleSelect ? 1 : 2)) tap(o.node);
    if (window.btn_next.node.active) tap("btn_next");
  }
  await run(0.5);
  tap("btn_commit");
  // At most 20 rounds of 0.05 seconds, so one second in all. A tap that throws ends it early; an
  // entry with i = 3 was made 0.2 seconds after the first tap.
  for (let i = 0; i < 20; i++) {
    await run(0.05);
    try { tap("btn_commit"); console.log(i, "tapped", openedPopup("prefab/PullCardResult") !== null); } catch (e) { console.log(i, String(e)); break; }
  }
  await run(0.2);
  // An error from the lookup is swallowed, so that the line below is printed in any case.
  let t = ""; try { t = textOf("BlackTips"); } catch {}
  console.log("TIPS", t);
  expect(1).toBe(1);
});
