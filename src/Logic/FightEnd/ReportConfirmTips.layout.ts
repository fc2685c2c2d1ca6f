/*
 * Builds the question before a teammate is reported: no only hides it, yes sends the report.
 */
import { question } from "@/Logic/Fight/question.part";
import { ReportConfirm } from "./ReportConfirm";

export default question(
  ReportConfirm,
  "举报队友",
  "确定要举报这位队友吗？\n被多人举报的玩家会暂停合作战斗。",
  { no: (it) => it.hide(), yes: (it) => it.onOK() },
);
