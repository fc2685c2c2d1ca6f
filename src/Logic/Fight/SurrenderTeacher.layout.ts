/*
 * Asks before leaving the lesson; a yes also sends `Surrender`'s request.
 */
import { question } from "./question.part";
import { Surrender } from "./Surrender";

export default question(Surrender, "离开教学", "教学还没有结束，确定要离开吗？", {
  no: (it) => it.onClickCancel(),
  yes: (it) => it.onClickCanfirm(),
});
