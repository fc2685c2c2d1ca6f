import { palette } from "@/art/style";
import { heading, label, popup } from "@/kit";
import { CardSkinTip } from "./CardSkinTip";
import { skinStage } from "./skinStage.part";

const options = { title: "皮肤", size: [600, 740] } as const;

export default popup(CardSkinTip, options, (_, body) => ({
  stage: skinStage(body, { y: 30 }),
  lblTip: label(body, { ...heading, y: -312, color: palette.softText }),
}));
