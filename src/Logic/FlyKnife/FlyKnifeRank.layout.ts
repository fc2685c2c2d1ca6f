/*
 * Puts the knife thrower ranking into a popup, with a text inviting the first throw and its kind
 * for the entries.
 */
import { popup } from "@/kit";
import { ranking } from "@/Logic/Activity/window/ranking.part";
import { KNIFE_THROWING } from "@/Logic/Common/portraits/CommonRankItem";
import { FlyKnifeRank } from "./FlyKnifeRank";

export default popup(FlyKnifeRank, { title: "飞刀排行", size: [624, 980] }, (_, body) => ({
  ranking: ranking(body, "还没有人投出飞刀，快来争夺第一名吧。", {
    y: -24,
    height: 860,
    kind: KNIFE_THROWING,
  }),
}));
