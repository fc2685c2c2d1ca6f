/*
 * Builds the nodes of the tabs and of a single map tile, and hands them to the components that
 * drive them. The tab bar lies above three pages, of which the first holds one section for owned
 * maps and one for missing ones; the tile is a prefab that BattleMapStore instantiates into these
 * sections. The returned objects use the components' field names as keys, so a field has to be
 * renamed on both sides. Clicks lead back to methods of the components.
 */
import { palette } from "@/art/style";
import { addNode, addPart, Button, Drawing, type Node, prefab } from "@/engine";
import {
  amount,
  caption,
  everywhere,
  iconButton,
  inset,
  label,
  picture,
  redDot,
  row,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { musicTab } from "@/Logic/BattleMusic/musicTab.part";
import { collectionSection, collectionSheet } from "@/Logic/DeckLayer/tabSheet.part";
import { emotionTab } from "@/Logic/EmotionStore/emotionTab.part";
import { BattleMapSmallNode } from "./BattleMapSmallNode";
import { BattleMapStore } from "./BattleMapStore";

const TABS = 56;
const TILE = { width: 296, height: 206 };
/**
 * Leaves a margin of 6 at the left, right and top of the tile when placed at y 22, and 50 below
 * for the name and the price: the view reaches from -53 to 97, the tile from -103 to 103.
 */
const VIEW = { width: 284, height: 150 };

const tile = prefab(BattleMapSmallNode, TILE, (it, root) => {
  const button = root.add(Button);
  button.greysOut = false;
  button.onClick = () => it.onClickMap();
  inset(root, TILE);
  const view = addNode(root, { y: 22, ...VIEW });
  const spr_map = picture(view, "battleMap/1/wide");
  const node_mengban = addNode(view, { opacity: 120 });
  // Drawing starts from the node's centre, so the lower left corner is at -142, -75.
  const [left, bottom] = [-VIEW.width / 2, -VIEW.height / 2];
  const shadow = { fill: palette.ink };
  node_mengban.add(Drawing).rectangle(left, bottom, VIEW.width, VIEW.height, shadow, 20);
  const node_blacktips = inset(view, { y: -48, width: 226, height: 40 });
  const bonus = row(node_blacktips, { spacing: 6 });
  const source = inset(view, { y: 8, width: 150, height: 44 });
  // The price and the two status labels share this place at the lower right, so they would overlap
  // if more than one were active.
  const ends = { y: -76, x: 132, align: "right" } as const;
  return {
    spr_map,
    node_mengban,
    node_blacktips,
    lbl_attr_desc: label(bonus, caption),
    lbl_attr_value: label(bonus, { ...caption, color: palette.good }),
    node_map_fromwhere: source,
    lbl_fromwhere: label(source, { ...caption, width: 130, height: 28 }),
    node_map_longlong: label(view, { ...caption, text: "永久", x: -104, y: 50 }).node,
    lbl_name: label(root, { ...strong, x: -132, y: -76, align: "left" }),
    lbl_price: label(root, { ...amount, ...ends }),
    node_using: label(root, { ...caption, ...ends, text: "使用中", color: palette.good }).node,
    node_aleady_had: label(root, { ...caption, ...ends, text: "已拥有" }).node,
    node_red_dot: redDot(root, { x: 134, y: 90, z: 1, active: false }).node,
  };
});

function mapSheet(parent: Node, it: BattleMapStore) {
  const { head, content } = collectionSheet(parent, "战场皮肤", { spacing: 12 });
  iconButton(head, "UI/help", { x: -120, scale: 0.7, click: () => it.onClickBattleMapHelp() });
  // Anchored at its right end, so a longer number makes the row grow to the left and not over the
  // edge.
  const total = row(head, { x: 284, anchor: [1, 0.5], spacing: 8 });
  label(total, { text: "对手的怪物生命" });
  return {
    node_have_map_container: collectionSection(content, "我的战场", 2),
    node_not_have_map_container: collectionSection(content, "未获得的战场", 2),
    node_map_attr_total: label(total, amount),
    pfb_map_group: tile,
  };
}

/** How fights look and sound, on the deck page. */
export const battleMapTab = (parent: Node): BattleMapStore =>
  addPart(parent, BattleMapStore, { edges: everywhere }, (it, root) => {
    const bar = tabBar(root, { height: TABS, edges: { top: 8, centerX: 0 } });
    // The tabs can share one handler because onTogEvent reads all three toggles and needn't know
    // which was clicked.
    const place = { height: TABS, click: () => it.onTogEvent() };
    const battle_skin = tab(bar, "战场", { ...place, checked: true });
    const battle_music = tab(bar, "音乐", place);
    const battle_Emotion = tab(bar, "表情", place);
    const page = (active: boolean) =>
      addNode(root, { edges: { ...everywhere, top: TABS + 8 }, active });
    // Has to match the tab that starts checked above, as the pages follow the toggles only from
    // the first onTogEvent on.
    const skin_node = page(true);
    const music_node = page(false);
    const emotion_node = page(false);
    return {
      battle_skin,
      battle_music,
      battle_Emotion,
      EmotionRed: redDot(battle_Emotion.node, { x: 62, y: 20 }),
      skin_node,
      music_node,
      emotion_node,
      emotions: emotionTab(emotion_node),
      musicList: musicTab(music_node),
      ...mapSheet(skin_node, it),
    };
  });
