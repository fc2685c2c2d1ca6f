import { addNode, prefab } from "@/engine";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { addChatLine } from "@/scene/lobby/battle/chatLine";
import { addFightEntries } from "@/scene/lobby/battle/fightEntries";
import { addHeroPortrait } from "@/scene/lobby/battle/heroPortrait";
import { addMorePanel } from "@/scene/lobby/battle/morePanel";
import { addPlayerStrip } from "@/scene/lobby/battle/playerStrip";
import { addRankBoxRow } from "@/scene/lobby/battle/rankBoxRow";
import { addSeasonBar } from "@/scene/lobby/battle/seasonBar";

const whole = { left: 0, right: 0, top: 0, bottom: 0 };

export default prefab(BattleLayer, { edges: whole }, (_, root) => ({
  portrait: addHeroPortrait(root),
  player: addPlayerStrip(root),
  season: addSeasonBar(root),
  fights: addFightEntries(root),
  boxes: addRankBoxRow(root),
  chat: addChatLine(root),
  bossBoss: addNode(root, { x: 240, y: 60 }),
  more: addMorePanel(root),
}));
