/*
 * Plays the questionnaire through the real window against a server that runs inside the test. Each
 * test logs in under its own id through open, which also replaces the shared server, and then
 * answers with answerUpTo or option by option. The lobby button tells whether answers are on their
 * way or accepted, and the reward popup whether they paid. Time passes only through run, so an
 * expectation right after a tap sees what happened before any reply.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { lobby } from "@/Logic/Main/lobby";
import { getDailyFlag } from "@/Logic/Notices/dailyFlag";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, tapInHaste, textOf, typeText } from "@/testing/stage";
import { ManagerQuestion } from "./ManagerQuestion";
import { QuestionButton } from "./QuestionButton";
import type { QuestionnaireSurveyLayer } from "./QuestionnaireSurveyLayer";
import { QuestionToggle } from "./QuestionToggle";

const { QuestionnaireType_SingleSelect, QuestionnaireType_Filling, QuestionnaireType_MustFilling } =
  tab.QuestionnaireType;

let server: ServerInside;

beforeAll(prepareClient);

/**
 * Looked up anew with each call; the lobby has to be there already.
 */
const entry = (): QuestionButton => lobby()!.node.getBelow(QuestionButton)!;
const reward = () => openedPopup("prefab/PullCardResult");

/**
 * Has to come first in a test, since entry and the window need the lobby that it enters. A window
 * that didn't open comes back as null in spite of the type.
 */
async function open(id: string): Promise<QuestionnaireSurveyLayer> {
  server = new ServerInside();
  await enterLobby(server, id, 320);
  entry().press();
  await run(1);
  return openedPopup("prefab/QuestionnaireSurveyLayer")!;
}

/**
 * Only what is on show, in order, so that index 0 is the option at position 1.
 */
const options = ({ node_question }: QuestionnaireSurveyLayer): QuestionToggle[] =>
  node_question.getAllBelow(QuestionToggle).filter(({ node }) => node.activeInTree);

/** What is counted as answered, and whether the player can go on. */
const state = ({ lbl_question_prog_1, btn_next_gray, btn_next }: QuestionnaireSurveyLayer) => [
  lbl_question_prog_1.text,
  btn_next.interactable && !btn_next_gray.active,
];

/** Answers up to a question of that kind, or all of them. */
async function answerUpTo(
  window: QuestionnaireSurveyLayer,
  end?: tab.QuestionnaireType,
): Promise<void> {
  tap("btn_start");
  for (const { QuestionType } of tab.Data.QuestionnaireSurveyTable) {
    await run(0.1);
    // Leaves before answering, so that the question of that kind is on show and still open.
    if (QuestionType === end) return;
    // The blanks and the line break are there on purpose: the field drops them, and 广东 remains.
    if (QuestionType === QuestionnaireType_MustFilling) typeText("edit_input", " 广 东\n ");
    else if (QuestionType !== QuestionnaireType_Filling) {
      // One option for a single choice and two for the others, the fewest that leastOptions
      // accepts for a multiple choice.
      const count = QuestionType === QuestionnaireType_SingleSelect ? 1 : 2;
      for (const option of options(window).slice(0, count)) tap(option.node);
    }
    if (window.btn_next.node.active) tap("btn_next");
  }
  await run(0.5);
}

test("the questionnaire is answered for a reward, and then its button goes", async () => {
  const window = await open("answerer");
  expect([entry().node.active, entry().dot.node.active, getDailyFlag()]).toEqual([
    ...[true, false, false],
  ]);
  expect(textOf(window.node_start)).toMatch(/8\n(.*\n)*320\n(.*\n)*7天|6天23小时/);
  // Taken before the answers go out, as the reward is compared with it.
  const { Diamond } = Role.Instance;
  await answerUpTo(window);
  tap("btn_commit");
  // No time has passed since the tap, so the button goes before the server has replied.
  expect(entry().node.active).toBe(false);
  await run(0.5);
  expect([Role.Instance.Diamond, reward()?.isClosing]).toEqual([Diamond + 100, false]);
  await run(1);
  expect(openedPopup("prefab/QuestionnaireSurveyLayer")).toBeNull();
});

test("whoever closes the window before the answer comes sees the reward all the same", async () => {
  const window = await open("hasty");
  await answerUpTo(window);
  // Set only now, so that the answers given so far aren't slowed; the 2 seconds below outlast it.
  server.delay = 1;
  tap("btn_commit");
  window.hide();
  await run(2);
  expect(reward()?.isClosing).toBe(false);
});

test("answers that were refused or lost can be given again", async () => {
  const window = await open("unlucky");
  // Without any answer.
  ManagerQuestion.getInstance().sendQuestion();
  // Gone at once even for a request that will be refused; the refusal brings it back.
  expect(entry().node.active).toBe(false);
  await run(1);
  expect(entry().node.active).toBe(true);

  await answerUpTo(window);
  // The connection goes before the answers are sent, so no reply to them can come.
  server.cut();
  window.onClickCommit();
  expect(entry().node.active).toBe(false);
  await run(1);
  tap("btnReconnect");
  await run(3);
  expect(entry().node.active).toBe(true);
  // The window has kept its answers, so they can be sent again without going through the
  // questions.
  tap("btn_commit");
  await run(1);
  expect([entry().node.active, reward()?.isClosing]).toEqual([false, false]);
});

test("the second tap on “下一页” doesn't send the answers without the last one", async () => {
  const window = await open("twice");
  await answerUpTo(window, QuestionnaireType_Filling);
  // Comes 0.1 seconds after the last tap on btn_next. The button in the lobby would be gone if
  // this had sent anything.
  tap("btn_commit");
  await run(1);
  expect([entry().node.active, reward()]).toEqual([true, null]);
});

test("each question wants its answer before the player can go on", async () => {
  const window = await open("thinker");
  await answerUpTo(window, QuestionnaireType_SingleSelect);
  // Takes the position from 1 and reads the state right after the tap; the run before it parts one
  // tap from the next.
  const press = async (position: number, tapIt = tap) => {
    await run();
    tapIt(options(window)[position - 1]!.node);
    return state(window);
  };
  const refusal = async () => {
    tap("btn_next_gray");
    await run(0.1);
    return textOf("BlackTips");
  };
  expect(state(window)).toEqual(["0", false]);
  expect(await refusal()).toContain("请先选择一个答案");
  // Another option takes the place of the first, and a second tap on the same one doesn't clear
  // it: one answer in all three cases.
  expect([await press(1), await press(2), await press(2)]).toEqual(Array(3).fill(["1", true]));
  expect(
    options(window)
      .map((option) => option.getSelect())
      .indexOf(true),
  ).toBe(1);

  tap("btn_next");
  // The second question is content with one option, so the count stands at 2 when the third one
  // opens.
  await press(1);
  tap("btn_next");
  await run(0.1);
  expect(await refusal()).toContain("请至少选择两个答案");
  // Whoever taps twice at once means it once.
  const twice = [await press(1, tapInHaste), await press(1, tapInHaste)];
  // If the second hasty tap had undone the first, option 2 would be alone and the count would stay
  // at 2. It reaches 3, so both are selected; the later, slower tap on option 1 takes it back to
  // 2.
  expect([...twice, await press(2), await press(1)]).toEqual([
    ["2", false],
    ["2", false],
    ["3", true],
    ["2", false],
  ]);
});

test("only a province that exists counts, however it is typed", async () => {
  const window = await open("traveller");
  await answerUpTo(window, QuestionnaireType_MustFilling);
  // Adds what the field holds afterwards, which may differ from what was typed.
  const type = async (text: string) => {
    typeText("edit_input", text);
    await run(0.1);
    return [...state(window), window.edit_input.text];
  };
  // Six questions were answered on the way here; a name that isn't in the table adds nothing.
  expect(await type("月 球")).toEqual(["6", false, "月球"]);
  expect(textOf("BlackTips")).toContain("请填写正确的省份名称");
  // Puts the keyboard away, and no more.
  tap({ x: 320, y: 5 });
  await run(0.5);
  expect(window.isClosing).toBe(false);
  // The full and the short name both count, and an emptied field takes the answer back, from 7 to
  // 6.
  expect([await type("北 京\n市"), await type("北京"), await type("")]).toEqual([
    ["7", true, "北京市"],
    ["7", true, "北京"],
    ["6", false, ""],
  ]);
});
