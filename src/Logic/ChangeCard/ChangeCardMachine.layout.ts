import { Button, type Node } from "@/engine";
import { heading, iconButton, inset, label, picture, popup, remark, strong } from "@/kit";
import { ChangeCardMachine } from "./ChangeCardMachine";

const machines = ["white", "blue", "violet", "golden"];

const options = { title: "卡牌转换", size: [600, 800] } as const;

export default popup(ChangeCardMachine, options, (it, body) => {
  label(body, { ...remark, text: "把多余的卡牌换成同品质的其他卡牌", x: -20, y: 308 });
  iconButton(body, "UI/help", { x: 246, y: 308, scale: 0.8, click: () => it.onclickRule() });
  const lines = machines.map((quality, id) => machine(it, body, quality, id));
  return {
    lbl_names: lines.map(({ name }) => name),
    lbl_times: lines.map(({ times }) => times),
    locks: lines.map(({ lock }) => lock),
  };
});

function machine(it: ChangeCardMachine, body: Node, quality: string, id: number) {
  const line = inset(body, { name: `machine_${id}`, y: 200 - 156 * id, width: 540, height: 144 });
  line.add(Button).onClick = () => it.onChangeCardNode(id);
  picture(line, `changeCard/${quality}`, { x: -196, width: 124, height: 124 });
  label(line, { ...strong, text: "今日剩余", x: -110, y: -26, align: "left" });
  return {
    name: label(line, { ...heading, x: -110, y: 24, align: "left" }),
    times: label(line, { ...strong, x: 10, y: -26, align: "left" }),
    lock: picture(line, "UI/lock", { x: 210, scale: 0.8 }).node,
  };
}
