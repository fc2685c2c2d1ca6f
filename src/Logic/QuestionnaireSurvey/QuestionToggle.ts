/*
 * One option row with a check box. The popup sets it up through initData and reads the choice back
 * through getSelect and getAnswerInfo. A tap flips the state and reports it by local messages: for
 * a single choice first one that makes the other rows let go, then one from which the popup
 * counts.
 */
import { type Button, Component, changedByTap, type Label, type Node } from "@/engine";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** An answer that can be selected. Of those to a single-choice question one at most is. */
export class QuestionToggle extends Component {
  lbl_answer!: Label;
  btn_select!: Button;
  spr_select!: Node;
  spr_unselect!: Node;

  private question: tab.QuestionnaireSurveyTable | null = null;
  /** Among the options, from 1. */
  private position = 0;
  private isSelected = false;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyRefreshQuestionState,
      (position) => {
        // The tapped row keeps its choice: after a tap on 3, rows 1 and 2 are cleared. This sends
        // no record message, so the popup's count doesn't fall.
        if (position !== this.position) this.select(false);
      },
      this,
    );
  }

  initData(question: tab.QuestionnaireSurveyTable, text: string, position: number): void {
    this.question = question;
    this.position = position;
    this.lbl_answer.text = text;
    this.select(false);
  }

  getSelect(): boolean {
    return this.isSelected;
  }

  getAnswerInfo(): proto.QuestionnaireSurveyData {
    // Keyed by position: option 2 gives one entry, 2 with its text, so several options can be
    // merged into one map.
    const answers = new Map([[this.position, this.lbl_answer.text]]);
    return new proto.QuestionnaireSurveyData({ ID: this.question?.ID ?? 0, answers });
  }

  onClickTouch(): void {
    if (!this.question) return;
    // The second tap of a double tap doesn't undo the first.
    changedByTap();
    const { QuestionType: questionType } = this.question;
    this.select(!this.isSelected);
    if (this.isSingle) {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyRefreshQuestionState, this.position);
    }
    // Read after the flip, so true means that the row has just been selected.
    const bSelect = this.isSelected;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RecordQuestionClick, { bSelect, questionType });
  }

  private get isSingle(): boolean {
    return this.question?.QuestionType === tab.QuestionnaireType.QuestionnaireType_SingleSelect;
  }

  private select(on: boolean): void {
    this.isSelected = on;
    this.spr_select.active = on;
    this.spr_unselect.active = !on;
    // The only answer can't be taken back, just replaced.
    this.btn_select.interactable = !(on && this.isSingle);
  }
}
