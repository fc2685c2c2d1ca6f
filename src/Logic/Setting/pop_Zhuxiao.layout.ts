import { button, label, popup } from "@/kit";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { operator } from "@/Update/operator";

/** How players have their accounts deleted. */
export const deletionNotice = `玩家您好，注销账号请联系客服邮箱： ${operator.supportMail}，15个工作日内会尽快为您处理！`;

export default popup(PopLayer, { title: "注销账号", size: [560, 380] }, (it, body) => {
  label(body, { text: deletionNotice, y: 40, width: 490, height: 160, lineHeight: 36 });
  button(body, "确 定", { name: "btnOk", y: -110, click: () => it.node.destroy() });
  return {};
});
