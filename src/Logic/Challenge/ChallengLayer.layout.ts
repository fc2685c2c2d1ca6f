import { button } from "@/kit";
import { comingPage } from "@/kit/comingPage";
import { RaidEntry } from "./RaidEntry";

export default comingPage(RaidEntry, "挑战", (it, root) =>
  button(root, "恶魔战役", { name: "btnRaid", y: -170, width: 280, click: () => it.onClick() }),
);
