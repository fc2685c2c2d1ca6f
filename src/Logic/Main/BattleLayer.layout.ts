import { addNode, prefab } from "@/engine";
import { everywhere } from "@/kit";
import { addChatLine } from "@/Logic/Main/battle/ChatLine.part";
import { addDoubleScore } from "@/Logic/Main/battle/doubleScore.part";
import { addFightEntries } from "@/Logic/Main/battle/FightEntries.part";
import { addFightReturn } from "@/Logic/Main/battle/FightReturn.part";
import { addHeroPortrait } from "@/Logic/Main/battle/HeroPortrait.part";
import { addMorePanel } from "@/Logic/Main/battle/MorePanel.part";
import { addPlayerStrip } from "@/Logic/Main/battle/PlayerStrip.part";
import { addRankBoxRow } from "@/Logic/Main/battle/RankBoxRow.part";
import { addSeasonBar } from "@/Logic/Main/battle/SeasonBar.part";
import { SeasonCheck } from "@/Logic/Main/battle/SeasonCheck";
import { BattleLayer } from "./BattleLayer";

export default prefab(BattleLayer, { edges: everywhere }, (_, root) => {
  addDoubleScore(root);
  const portrait = addHeroPortrait(root);
  const season = addSeasonBar(root);
  const fights = addFightEntries(root);
  return {
    portrait,
    player: addPlayerStrip(root),
    season,
    seasonCheck: root.add(SeasonCheck),
    fights,
    fightReturn: addFightReturn(root, fights, season),
    boxes: addRankBoxRow(root),
    chat: addChatLine(root),
    bossBoss: addNode(root, { x: 240, y: 60 }),
    more: addMorePanel(root),
  };
});
