/*
 * Lays out the dialog that puts the question to the player, with cancel and confirm buttons, and
 * returns the portrait as the component's `card`.
 */
import { cancelOr, heading, label, popup, smallPortrait } from "@/kit";
import { ConfirmAllianceSupportPfb } from "./ConfirmAllianceSupportPfb";

const options = { title: "请求支援", size: [540, 560] } as const;

export default popup(ConfirmAllianceSupportPfb, options, (it, body) => {
  label(body, { ...heading, text: "向公会成员请求这张卡牌？", y: 164 });
  cancelOr(it, body, -196, "确 定", { click: () => it.onClickConfirm() });
  return { card: smallPortrait(body, { y: 4, size: 140 }) };
});
