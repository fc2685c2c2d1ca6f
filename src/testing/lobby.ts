import { addNode, type Node, prefab } from "@/engine";
import { MainsceneBossBox } from "@/Logic/BossBox/MainsceneBossBox";
import { roleInfo } from "@/Logic/Common/roleInfo";
import { MainScene } from "@/Logic/Main/MainScene";
import { inset, label, picture } from "@/prefab/kit";

/** A lobby with no more than what rewards fly to. */
class Lobby extends MainScene {
  tabOfDecks!: Node;

  override getBottomNodeOfDeck(): Node {
    return this.tabOfDecks;
  }
}

const topBar = prefab(roleInfo, { x: 320, y: 1080 }, (_, root) => {
  const counter = (icon: string, x: number) => {
    const group = inset(root, { x, width: 170, height: 50 });
    label(group, { text: "1280", x: 20 });
    return { group, icon: picture(group, `ItemIcon/${icon}`, { x: -70, width: 60, height: 60 }) };
  };
  const [exp, gold, diamond] = [
    counter("role_exp", -200),
    counter("gold", 0),
    counter("diamond", 200),
  ];
  return {
    spr_role_exp: exp.icon,
    gold_coin: gold.icon,
    gold_node: gold.group,
    demond_coin: diamond.icon,
    demond_node: diamond.group,
  };
});

const lobby = prefab(Lobby, {}, (_, root) => {
  const roleinfo = topBar.instantiate().node;
  root.addChild(roleinfo);
  const nodeBattle = addNode(root);
  picture(nodeBattle, "ItemIcon/box_magic", { x: 570, y: 700, scale: 0.35 }).node.add(
    MainsceneBossBox,
  );
  return {
    roleinfo,
    nodeBattle,
    tabOfDecks: inset(root, { x: 200, y: 60, width: 160, height: 90 }),
  };
});

/** Puts it into a scene, in place of the real one. */
export function addLobby(scene: Node): Lobby {
  const made = lobby.instantiate();
  scene.addChild(made.node);
  return made;
}
