import { cancelOr, label, popup } from "@/kit";
import { changeTasklayer } from "./changeTasklayer";

export default popup(changeTasklayer, { title: "更换任务", size: [560, 360] }, (it, body) => {
  // So narrow that each sentence has its line.
  label(body, { text: "确定要刷新任务吗？ 每日可免费刷新一次。", y: 45, width: 242 });
  cancelOr(it, body, -95, "确 定", { click: () => it.onOkClick() });
  return {};
});
