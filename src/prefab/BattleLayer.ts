/*
 * Puts the battle page of the lobby together from parts that are built in modules of their own,
 * and hands them to `BattleLayer` by field name. Each part is added to the same root, so the order
 * of the calls is the order in which they join it.
 */
import { addNode, prefab } from "@/engine";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { SeasonCheck } from "@/Logic/Main/battle/SeasonCheck";
import { addChatLine } from "@/scene/lobby/battle/chatLine";
import { addDoubleScore } from "@/scene/lobby/battle/doubleScore";
import { addFightEntries } from "@/scene/lobby/battle/fightEntries";
import { addFightReturn } from "@/scene/lobby/battle/fightReturn";
import { addHeroPortrait } from "@/scene/lobby/battle/heroPortrait";
import { addMorePanel } from "@/scene/lobby/battle/morePanel";
import { addPlayerStrip } from "@/scene/lobby/battle/playerStrip";
import { addRankBoxRow } from "@/scene/lobby/battle/rankBoxRow";
import { addSeasonBar } from "@/scene/lobby/battle/seasonBar";
import { everywhere } from "./kit";

export default prefab(BattleLayer, { edges: everywhere }, (_, root) => {
  addDoubleScore(root);
  const portrait = addHeroPortrait(root);
  const season = addSeasonBar(root);
  // Made ahead of the returned object, like the season bar, because `addFightReturn` needs both.
  const fights = addFightEntries(root);
  // The fields are evaluated from top to bottom, so moving one that calls a builder also changes
  // when its part is added.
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
