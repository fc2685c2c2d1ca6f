/*
 * Builds the question whether to switch applications, with a label for the alliance's name over
 * cancel and join.
 */
import { cancelOr, heading, label, popup } from "@/kit";
import { JoinAllianceTipPfb } from "./JoinAllianceTipPfb";

export default popup(JoinAllianceTipPfb, { title: "加入公会", size: [560, 380] }, (it, body) => {
  label(body, { text: "你已经申请了别的公会，要改为加入它吗？", y: 84 });
  cancelOr(it, body, -104, "加 入", { name: "btn_join", click: () => it.onClickJoin() });
  return { lbl_name: label(body, { ...heading, y: 20 }) };
});
