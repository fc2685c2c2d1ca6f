/*
 * Builds the question whether to leave the alliance, over cancel and a red button that sends the
 * request.
 */
import { cancelOr, label, popup } from "@/kit";
import { ExitAllianceConfirmPopLayer } from "./ExitAllianceConfirmPopLayer";

const options = { title: "退出公会", size: [560, 320] } as const;

export default popup(ExitAllianceConfirmPopLayer, options, (it, body) => {
  label(body, { text: "确定要离开现在的公会吗？", y: 36 });
  cancelOr(it, body, -80, "离 开", { color: "red", click: () => it.onClickConfirm() });
  return {};
});
