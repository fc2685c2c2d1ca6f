/*
 * Leads the player from the introduction through the questions to the sending. initData fills the
 * first page. Each question then goes the same way: showQuestion resets the page, setAnswered
 * unlocks the step button once options or text suffice, and collectAnswer hands the answer to
 * ManagerQuestion. index says which question is on. The answers live in the manager and are
 * dropped when the window is destroyed.
 */
import {
  type Button,
  DOUBLE_TAP,
  type EditBox,
  type Label,
  type Node,
  now,
  type Prefab,
} from "@/engine";
import type { TipKey } from "@/generated/tips";
import { getServerUtcTime, ShowTips, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ManagerQuestion } from "./ManagerQuestion";
import { QuestionToggle } from "./QuestionToggle";
import { isProvince, leastOptions } from "./question.rules";
import type { RewardPfb } from "./RewardPfb";

const {
  QuestionnaireType_SingleSelect,
  QuestionnaireType_MultiSelect,
  QuestionnaireType_Filling,
  QuestionnaireType_MustFilling,
} = tab.QuestionnaireType;

/** What a tap on the step button says before the question is answered. */
const missing: Readonly<Record<tab.QuestionnaireType, TipKey>> = {
  [QuestionnaireType_SingleSelect]: "QuestionSingleUnSelect",
  [QuestionnaireType_MultiSelect]: "QuestionMultiUnSelect",
  [QuestionnaireType_Filling]: "QuestionFilling",
  [QuestionnaireType_MustFilling]: "QuestionFilling",
};

/** A questionnaire: what it brings, and then a question a page. There is no way back. */
export class QuestionnaireSurveyLayer extends PopLayer {
  /** A tap beside it may just put the keyboard away; the answers would be lost. */
  override notCloseWhenClickEmpty = 1;

  node_start!: Node;
  lbl_condition!: Label;
  lbl_question_count!: Label;
  lbl_cutdown_time!: Label;
  _node_reward_list!: readonly RewardPfb[];

  node_question!: Node;
  lbl_question!: Label;
  node_single_select!: Node;
  node_multi_select!: Node;
  edit_input!: EditBox;
  lbl_question_prog_1!: Label;
  lbl_question_prog_2!: Label;
  pfb_answer_toggle!: Prefab<QuestionToggle>;

  btn_next!: Button;
  btn_commit!: Button;
  /** Lies over the other two while they can't be pressed. */
  btn_next_gray!: Node;

  private readonly questions = tab.Data.QuestionnaireSurveyTable;
  private index = 0;
  /**
   * Follows the taps on the page. For a single choice it only grows, since a row that gives way to
   * another sends nothing: 1, then 2 after a change of mind.
   */
  private selected = 0;
  private isCollected = false;
  /**
   * When the page came up; onClickCommit measures the double tap from it.
   */
  private shownAt = 0;

  override onLoad(): void {
    this.node.on("capture:touch-start", this.closeTips, this);
    this.edit_input.node.on("editing-ended", this.checkProvince, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_RecordQuestionClick,
      ({ bSelect, questionType }) => {
        this.selected += bSelect ? 1 : -1;
        this.setAnswered(this.selected >= leastOptions(questionType));
      },
      this,
    );
    Net.listen(
      Ptl.SubmitQuestionReceiveRewardRsp,
      ({ result }) => {
        // On a refusal the button stays live and the collected answers are kept, so they can be
        // sent again.
        if (result !== proto.Msg_SubmitQuestionReceiveRewardRsp.ErrorCode.Succeed) return;
        // Another press would be told that the reward is taken already.
        this.btn_commit.interactable = false;
        this.scheduleOnce(() => this.hide(), 1);
      },
      this,
    );
    ManagerQuestion.getInstance().saveQuestionRedDotTip();
  }

  override onDestroy(): void {
    this.closeTips();
    ManagerQuestion.getInstance().cleanCollectionList();
  }

  initData(): void {
    const gate = tab.Data.OpenFunctionLimitTableByFunctionName.getValue(
      tab.OpenFunctionName.OpenFunctionName_QuestionnaireSurvey,
    );
    if (gate) this.lbl_condition.text = gate.OpenCondition;
    for (const [i, reward] of this._node_reward_list.entries()) {
      const row = tab.Data.QuestionnaireSurveyRewardTable[i];
      // With two rows in the reward table the third and fourth cells are hidden.
      reward.node.active = row !== undefined;
      if (row) reward.setRewardInfo(row.RewardID, row.RewardType, row.RewardCount, true);
    }
    this.lbl_question_count.text = this.questions.length;
    this.schedule(this.countDown, 1);
    // Called at once so that the time doesn't take a second to show, and after schedule, so that
    // it can stop the timer if the end has passed.
    this.countDown();
  }

  private countDown(): void {
    const left = ManagerQuestion.getInstance().getOverUTCTimes() - getServerUtcTime();
    setTimeTXT(this.lbl_cutdown_time, left);
    // At exactly 0 the time still shows; below that the timer stops and the ActivityOver text
    // takes its place.
    if (left >= 0) return;
    this.unschedule(this.countDown);
    this.lbl_cutdown_time.text = tab.Data.TipsTableByKey.getValue("ActivityOver")?.Value ?? "";
  }

  // --- A question a page ---

  onClickStart(): void {
    this.node_start.active = false;
    this.node_question.active = true;
    this.showQuestion();
  }

  onClickNext(): void {
    // Has to come first: it reads index and the page's controls, which the next two lines change.
    this.collectAnswer();
    this.index++;
    this.showQuestion();
  }

  /** A second press sends the same answers again. */
  onClickCommit(): void {
    // The last question may need no answer, and the button stands where the one before it was.
    if (now() < this.shownAt + DOUBLE_TAP) return;
    // Collected once, or a second press would push the last answer twice.
    if (!this.isCollected) this.collectAnswer();
    this.isCollected = true;
    ManagerQuestion.getInstance().sendQuestion();
  }

  onClickGray(): void {
    const question = this.questions[this.index];
    if (question) ShowTips(missing[question.QuestionType]);
  }

  private showQuestion(): void {
    const question = this.questions[this.index];
    if (!question) return;
    this.shownAt = now();
    const { Question, QuestionType } = question;
    // With five questions, index 4 is the last, and commit takes the place of next.
    const isLast = this.index === this.questions.length - 1;
    this.btn_next.node.active = !isLast;
    this.btn_commit.node.active = isLast;
    this.lbl_question_prog_2.text = this.questions.length;
    this.lbl_question.text = Question;

    this.node_single_select.active = QuestionType === QuestionnaireType_SingleSelect;
    this.node_multi_select.active = QuestionType === QuestionnaireType_MultiSelect;
    this.edit_input.node.active = leastOptions(QuestionType) === 0;
    this.edit_input.text = "";
    this.selected = 0;
    // Comes after the areas are switched, as optionArea goes by which one is active.
    this.showOptions(question);
    // A Filling question may stay empty, so its step button works from the start; the other types
    // wait for an answer.
    this.setAnswered(QuestionType === QuestionnaireType_Filling);
  }

  private showOptions(question: tab.QuestionnaireSurveyTable): void {
    this.optionArea.destroyAllChildren();
    for (const [i, text] of question.Option.entries()) {
      const option = this.pfb_answer_toggle.instantiate();
      // Positions count from 1: the first option, with i = 0, gets 1.
      option.initData(question, text, i + 1);
      this.optionArea.addChild(option.node);
    }
  }

  private get optionArea(): Node {
    // For a text question this is the single-choice column, which is hidden then.
    return this.node_multi_select.active ? this.node_multi_select : this.node_single_select;
  }

  /** Lets the player go on, and counts the question. */
  private setAnswered(isAnswered: boolean): void {
    this.btn_next.interactable = isAnswered;
    this.btn_commit.interactable = isAnswered;
    this.btn_next_gray.active = !isAnswered;
    // On the third page, index 2, the number is 2 until the answer is there, then 3.
    this.lbl_question_prog_1.text = this.index + (isAnswered ? 1 : 0);
  }

  private checkProvince(): void {
    if (this.questions[this.index]?.QuestionType !== QuestionnaireType_MustFilling) return;
    const { text } = this.edit_input;
    const name = text.replaceAll(/\s/g, "");
    // Written back without spaces, so what is collected is what was checked.
    this.edit_input.text = name;
    this.setAnswered(isProvince(name));
    if (text !== "" && !isProvince(name)) ShowTips("InputValidProvinceName");
  }

  private collectAnswer(): void {
    const ID = this.questions[this.index]?.ID ?? 0;
    const chosen = this.optionArea.getAllBelow(QuestionToggle).filter((one) => one.getSelect());
    // Text goes under key 1. Chosen options 1 and 3 give one map with the entries 1 and 3, each
    // with its text.
    const answers = this.edit_input.node.active
      ? new Map([[1, this.edit_input.text]])
      : new Map(chosen.flatMap((option) => [...option.getAnswerInfo().answers]));
    const answer = new proto.QuestionnaireSurveyData({ ID, answers });
    ManagerQuestion.getInstance().pushQuestionMsg(answer);
  }
}
