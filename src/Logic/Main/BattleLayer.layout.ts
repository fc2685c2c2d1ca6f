/*
 * Builds the home page in stages, pausing at each `yield` so that the caller can decide when to go
 * on. Parts that others need are kept in locals across the pauses, and the object returned at the
 * end fills the fields of `BattleLayer`.
 */
import { prefab } from "@/engine";
import { everywhere } from "@/kit";
import { mainsceneBossBox } from "@/Logic/BossBox/MainsceneBossBox.part";
import { addButtonGroups } from "@/Logic/Main/battle/ButtonGroups.part";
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
import { addPeakMatchButton } from "@/Logic/PeakMatch/PeakMatchButton.part";
import { BattleLayer } from "./BattleLayer";

export default prefab(BattleLayer, { edges: everywhere }, function* (_, root) {
  addDoubleScore(root);
  const portrait = addHeroPortrait(root);
  const season = addSeasonBar(root);
  yield;
  const fights = addFightEntries(root);
  yield;
  // Opposite the entry of the last one standing.
  const pass = mainsceneBossBox(root, { name: "bossBoss", edges: { right: 10, bottom: 426 } });
  yield;
  // Nothing is kept from this call, nor from the one for the tournament's button: `BattleLayer`
  // has no field for them.
  addButtonGroups(root);
  yield;
  addPeakMatchButton(root);
  yield;
  const player = addPlayerStrip(root);
  // Takes three parts built in earlier stages, so it can't move above any of them.
  const fightReturn = addFightReturn(root, fights, season, pass);
  yield;
  // The parts made inside this object are built in the order written, without a pause between
  // them.
  return {
    portrait,
    player,
    season,
    seasonCheck: root.add(SeasonCheck),
    fights,
    fightReturn,
    boxes: addRankBoxRow(root),
    chat: addChatLine(root),
    bossBoss: pass.node,
    more: addMorePanel(root),
  };
});
