import { prefab } from "@/engine";
import { button, inset, label, playerCard, popup, remark, scrollArea } from "@/kit";
import { FightPveTuoGuanCell } from "./FightPveTuoGuanCell";
import { FightPvPTuoGuanLayer } from "./FightPvPTuoGuanLayer";

const WIDTH = 572;
const HEIGHT = 900;
const ROW = { width: WIDTH, height: 112 } as const;
const CARD = 72;

const deck = prefab(FightPveTuoGuanCell, ROW, (it, root) => {
  inset(root, ROW);
  const place = { x: 232, width: 94, height: 64, color: "green", fontSize: 24 } as const;
  button(root, "上阵", { ...place, name: "New Button", click: () => it.onClickToFight() });
  return {
    decknode: [0, 1, 2, 3, 4, 5].map((i) =>
      playerCard(root, { x: i * (CARD + 2) - 240 + (i === 5 ? 6 : 0), size: CARD }),
    ),
  };
});

export default popup(
  FightPvPTuoGuanLayer,
  { title: "战斗托管", size: [604, HEIGHT] },
  (_, body) => {
    label(body, { ...remark, text: "用以下卡组对战时，可以随时交给系统代打", y: HEIGHT / 2 - 76 });
    return {
      list: scrollArea(body, { y: -36, width: WIDTH, height: HEIGHT - 130, spacing: 10 }),
      template: deck,
    };
  },
);
