/*
 * Holds the survey: its questions, the rewards for it, the provinces an answer can name and the
 * words for incomplete answers. Questions and provinces are written without ids and get them from
 * their order.
 */
import { QuestionnaireType, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { ADVERT_TICKET, DIAMOND, GOLD } from "./activities/worth";

/**
 * The two filling types differ in whether the answer may stay empty: the province is a must, the
 * last question is optional.
 */
const {
  QuestionnaireType_SingleSelect,
  QuestionnaireType_MultiSelect,
  QuestionnaireType_Filling,
  QuestionnaireType_MustFilling,
} = QuestionnaireType;

/**
 * Numbered from 1 by position, so a new question in the middle renumbers those after it. The ones
 * to fill in have no `Option`.
 */
const questions = [
  {
    QuestionType: QuestionnaireType_SingleSelect,
    Question: "您是从哪里知道这款游戏的？",
    Option: ["朋友推荐", "短视频或直播", "广告", "应用商店", "其他"],
  },
  {
    QuestionType: QuestionnaireType_SingleSelect,
    Question: "您平时每天玩多久？",
    Option: ["15分钟以内", "15到30分钟", "30分钟到1小时", "1小时以上"],
  },
  {
    QuestionType: QuestionnaireType_MultiSelect,
    Question: "您最喜欢游戏的哪些方面？\n（至少选两项）",
    Option: ["和对手比拼", "和朋友合作", "收集英雄", "搭配卡组", "画面和音乐", "活动和奖励"],
  },
  {
    QuestionType: QuestionnaireType_SingleSelect,
    Question: "您觉得对战的难度怎么样？",
    Option: ["太简单了", "有点简单", "刚刚好", "有点难", "太难了"],
  },
  {
    QuestionType: QuestionnaireType_MultiSelect,
    Question: "您希望我们先改进哪些方面？\n（至少选两项）",
    Option: ["更多英雄", "更多玩法", "匹配更公平", "更多奖励", "新手教学", "运行更流畅"],
  },
  {
    QuestionType: QuestionnaireType_SingleSelect,
    Question: "您愿意把这款游戏推荐给朋友吗？",
    Option: ["非常愿意", "愿意", "说不好", "不愿意"],
  },
  {
    QuestionType: QuestionnaireType_MustFilling,
    Question: "您现在住在哪个省份？",
  },
  {
    QuestionType: QuestionnaireType_Filling,
    Question: "您还有什么想对我们说的？\n（选填）",
  },
];

/** By what comes behind the short name in the full one. */
const provinces = {
  省: [
    ...["河北", "山西", "辽宁", "吉林", "黑龙江", "江苏", "浙江", "安徽", "福建", "江西", "山东"],
    ...["河南", "湖北", "湖南", "广东", "海南", "四川", "贵州", "云南", "陕西", "甘肃", "青海"],
    "台湾",
  ],
  市: ["北京", "天津", "上海", "重庆"],
  自治区: ["内蒙古", "西藏"],
  壮族自治区: ["广西"],
  回族自治区: ["宁夏"],
  维吾尔自治区: ["新疆"],
  特别行政区: ["香港", "澳门"],
};

/** One of each kind: the id of the reward is the key. */
const reward = (RewardID: number, RewardCount: number) => ({
  RewardID,
  RewardCount,
  RewardType: RewardType.RewardType_ItemType,
});

/**
 * Provinces are numbered after the groups are flattened, so the count runs on from one group to
 * the next. 广东 is the fifteenth name under 省 and becomes ID 15 with the full name 广东省; 北京 follows
 * the 23 names of that group as 24. Moving a name or a group changes the ids.
 */
export default {
  QuestionnaireSurveyTable: questions.map((question, i) => ({ ID: i + 1, ...question })),
  QuestionnaireSurveyRewardTable: [
    reward(DIAMOND, 100),
    reward(GOLD, 2000),
    reward(ADVERT_TICKET, 5),
  ],
  ProvinceTable: Object.entries(provinces)
    .flatMap(([rest, names]) => names.map((Name) => ({ Name, FullName: Name + rest })))
    .map((province, i) => ({ ID: i + 1, ...province })),
  TipsTable: {
    QuestionSingleUnSelect: "请先选择一个答案",
    QuestionMultiUnSelect: "请至少选择两个答案",
    QuestionFilling: "请先填写答案",
    InputValidProvinceName: "请填写正确的省份名称，例如“广东”",
    QuestionnaireSurveyOver: "问卷调查已经结束了",
    AlreadyReceivedQuestionReward: "您已经领取过问卷奖励了",
    QuestionnaireSurveyFailed: "提交没有成功，请重新填写",
  },
} satisfies Rows;
