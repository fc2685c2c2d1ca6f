/*
 * Builds the popup's two pages on one body: the introduction with rewards, condition and end time,
 * and the question page, which starts inactive. The popup class later swaps them and fills the
 * labels and columns returned here; taps go the other way, through the click handlers to its
 * methods. The hero and the bubble belong to the body, so they stay through both pages.
 */
import { fontSizes } from "@/art/style";
import { addNode, Button, type Node, prefab } from "@/engine";
import {
  amount,
  button,
  column,
  editBox,
  figure,
  heading,
  inset,
  label,
  picture,
  popup,
  remark,
  row,
  strong,
} from "@/kit";
import { QuestionnaireSurveyLayer } from "./QuestionnaireSurveyLayer";
import { QuestionToggle } from "./QuestionToggle";
import { LONGEST_ANSWER } from "./question.rules";
import { rewardPfb } from "./RewardPfb.part";

const WIDTH = 536;
const OPTION = { width: WIDTH, height: 66 } as const;
/**
 * Shared by the start, next and commit buttons and by the cover over them, so a quick second tap
 * can land on the button that follows.
 */
const STEP = { y: -362, width: 260, height: 92 } as const;
/** What the hero says. */
const SPEECH = { width: 360, lineHeight: 29 } as const;

const INTRODUCTION =
  "亲爱的玩家，感谢您抽空填写此问卷调查，答案没有对错之分，请填写真实的感受。以帮助我们更好的完善游戏体验！完成调查后，我们会送您以下奖励，祝您玩的愉快。";

const option = prefab(QuestionToggle, OPTION, (it, root) => {
  const btn_select = inset(root, OPTION).add(Button);
  // A selected single choice is made unpressable by its toggle and mustn't look disabled for it.
  btn_select.greysOut = false;
  btn_select.onClick = () => it.onClickTouch();
  const box = () => picture(root, "UI/check_box", { x: 44 - WIDTH / 2, scale: 0.85 }).node;
  // Two boxes lie in the same place and just this one has the mark; the toggle shows one at a
  // time.
  const spr_select = box();
  picture(spr_select, "UI/check_mark", { x: 3, y: 5 });
  return {
    btn_select,
    spr_select,
    spr_unselect: box(),
    lbl_answer: label(root, { x: 84 - WIDTH / 2, width: WIDTH - 104, height: 40, align: "left" }),
  };
});

const options = { title: "问卷小调查", size: [600, 900] } as const;

export default popup(QuestionnaireSurveyLayer, options, (it, body) => {
  const speech = { x: 68, y: 280, width: 404, height: 184 } as const;
  picture(body, "UI/bubble", { ...speech, fit: "sliced" });
  figure(body, "spine/portrait/13100", { x: -220, y: 190, scale: 0.58 }).play("idle", true);

  // --- What it brings ---
  const node_start = addNode(body);
  const line = (y: number) => row(node_start, { y, spacing: 8 });
  const fact = (parent: Node, text: string) => label(parent, { ...remark, text });
  label(node_start, {
    text: INTRODUCTION,
    x: speech.x - SPEECH.width / 2,
    y: speech.y,
    align: "left",
    ...SPEECH,
    fontSize: fontSizes.small,
  });
  const rewards = inset(node_start, { y: 52, width: WIDTH, height: 184 });
  // Four rewards of 100 and three gaps of 40 take 520 of the 536.
  const items = row(rewards, { y: 14, spacing: 40 });
  const count = line(-94);
  fact(count, "问卷一共有");
  const lbl_question_count = label(count, amount);
  fact(count, "项，预计会占用您5分钟的宝贵时间");
  const condition = line(-146);
  fact(condition, "填写条件:");
  fact(condition, "赛季积分达到");
  const lbl_condition = label(condition, amount);
  fact(condition, "分");
  const end = line(-198);
  fact(end, "结束时间");
  const lbl_cutdown_time = label(end, amount);
  button(node_start, "开始填写", { ...STEP, name: "btn_start", click: () => it.onClickStart() });

  // --- A question ---
  const node_question = addNode(body, { active: false });
  // Children line up in the order they are made: number, slash, then the total, which is added in
  // the returned object.
  const progress = row(node_question, { x: speech.x, y: 336, spacing: 4 });
  const lbl_question_prog_1 = label(progress, { ...amount, fontSize: fontSizes.heading });
  label(progress, { ...heading, text: "/" });
  // Made before the next and commit buttons, so z lifts it over them to catch the taps.
  const gray = addNode(node_question, { ...STEP, z: 1 });
  gray.add(Button).onClick = () => it.onClickGray();
  // Anchored at the top, the columns grow downwards from 160: three options take 3 × 66 + 2 × 8 =
  // 214, down to -54. The input box starts at 160 too, as -44 + 204.
  const answers = { y: 160, anchor: [0.5, 1], spacing: 8 } as const;
  return {
    node_start,
    lbl_condition,
    lbl_question_count,
    lbl_cutdown_time,
    _node_reward_list: Array.from({ length: 4 }, () => rewardPfb(items, { size: 100 })),

    node_question,
    lbl_question: label(node_question, { ...strong, ...SPEECH, x: speech.x, y: 264, height: 90 }),
    node_single_select: column(node_question, answers),
    node_multi_select: column(node_question, answers),
    edit_input: editBox(node_question, {
      y: -44,
      width: WIDTH,
      height: 408,
      multiline: true,
      maxLength: LONGEST_ANSWER,
      placeholder: "点击输入文字，150字以内......",
    }),
    lbl_question_prog_1,
    lbl_question_prog_2: label(progress, heading),
    pfb_answer_toggle: option,
    btn_next: button(node_question, "下一页", { ...STEP, click: () => it.onClickNext() }),
    btn_commit: button(node_question, "提 交", { ...STEP, click: () => it.onClickCommit() }),
    btn_next_gray: gray,
  };
});
