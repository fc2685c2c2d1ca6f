/*
 * Builds the surrender question and ties its answers to `Surrender`.
 */
import { question } from "./question.part";
import { Surrender } from "./Surrender";

export default question(Surrender, "投降", "现在投降就算输掉这场战斗，确定吗？", {
  no: (it) => it.onClickCancel(),
  yes: (it) => it.onClickCanfirm(),
});
