/*
 * Lays out the loading screen and returns its parts under the field names of LoadingPrefab, which
 * decides when each is seen. Sky and hills lie on the root, everything else on one node held at
 * the centre, so positions count from the middle of the screen.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import { addNode, prefab, Skeleton } from "@/engine";
import { button, everywhere, label, picture } from "@/kit";
import { hills, sky } from "@/kit/landscape";
import { playerCard } from "@/kit/playerCard";
import { LoadingPrefab } from "./LoadingPrefab";

const bold = { bold: true, outline: textOutline } as const;

export default prefab(LoadingPrefab, { anchor: [0, 0], edges: everywhere }, (it, root) => {
  sky(root);
  hills(root);
  const middle = addNode(root, { edges: { centerX: 0, centerY: 0 } });
  const spinenode = addNode(middle, { y: 210 }).add(Skeleton);
  spinenode.setData("spine/loading");
  const nodeInfo = addNode(middle);
  // The panel hangs below nodeInfo, so the line-up is seen only while both are active: loadRes
  // switches the outer node, the fight type the inner one.
  const line = picture(nodeInfo, "UI/panel", {
    y: -70,
    width: 600,
    height: 170,
    fit: "sliced",
  }).node;
  // Places a card on the panel. The five of the deck stand 94 apart, from -245 to -245 + 4 * 94 =
  // 131; the lord at 240 keeps a slightly wider gap.
  const face = (x: number) => playerCard(line, { x, y: -16, size: 86 });
  const countdown = addNode(middle, { y: 60 });
  return {
    spinenode,
    nodeInfo,
    cancleBtn: button(middle, "取 消", { y: -330, color: "red", click: () => it.cancleMatch() }),
    lbl_pvp_title: label(middle, { y: 100, width: 560, ...bold }),
    node_cutdown_time: countdown,
    lbl_cutdown_time: label(countdown, { fontSize: fontSizes.title, ...bold }),
    node_card_group: line,
    lbl_team_idx: label(line, { x: -280, y: 53, align: "left", color: palette.highlight, ...bold }),
    cards: [0, 1, 2, 3, 4].map((i) => face(-245 + i * 94)),
    lord: face(240),
    lbl_gameHelpTips: label(middle, { y: -220, width: 540, height: 90, ...bold }),
    lbl_ready_title: label(middle, { y: 136, ...bold }),
    lbl_first_loading: label(middle, { text: "首次加载需要一点时间，请稍候", y: -270, ...bold }),
  };
});
