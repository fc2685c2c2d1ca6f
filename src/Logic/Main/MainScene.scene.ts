/*
 * Builds the node tree of the lobby and hands MainScene the parts that it works with. The backdrop
 * is added first, then the pages side by side, the top bar, the tabs and the banners. Only the
 * battle and deck pages get their content here; the other four stay empty nodes, which MainScene
 * fills by name once it runs.
 */
import { addNode, addPart, type Node, PageView, prefab } from "@/engine";
import { everywhere } from "@/kit/align";
import { hills, horizon, sky } from "@/kit/landscape";
import { picture } from "@/kit/picture";
import scrollNotice from "@/Logic/Common/news/ScrollNotice.layout";
import deckLayer from "@/Logic/DeckLayer/DeckLayer.layout";
import { InfiniteBg } from "@/Logic/Utils/InfiniteBg";
import { keepBelowMenu } from "@/Logic/Utils/WechatGameUIAdapter";
import battleLayer from "./BattleLayer.layout";
import { addLobbyBanners } from "./banners/LobbyBanners.part";
import { MainScene } from "./MainScene";
import { NodeLayerName } from "./NodeLayerName";
import { addTabs } from "./tabs.part";
import { addTopBar } from "./topBar.part";

/** From left to right. */
const pages = [
  NodeLayerName.ShopLayer,
  NodeLayerName.SummonCard,
  NodeLayerName.DeckLayer,
  NodeLayerName.BattleLayer,
  NodeLayerName.ChallengLayer,
  NodeLayerName.Alliance,
];

export default prefab(MainScene, {}, function* (_, root) {
  // Pop-ups are put on the scene: none of the lobby's own parts may rise above them.
  const lobby = addNode(root, { name: "lobby", anchor: [0, 0], edges: everywhere });
  sky(lobby);
  const toys = picture(lobby, "UI/toys", { fit: "tiled", edges: { ...everywhere, bottom: 400 } });
  toys.node.add(InfiniteBg);
  horizon(lobby);
  hills(lobby);

  const pageView = addPages(lobby);
  const nodeBattle = pageView.content!.child(NodeLayerName.BattleLayer)!;
  nodeBattle.addChild((yield* battleLayer.build()).node);
  const deck = yield* deckLayer.build();
  pageView.content!.child(NodeLayerName.DeckLayer)!.addChild(deck.node);

  const topBar = addTopBar(lobby);
  for (const node of [pageView.node, topBar]) keepBelowMenu(node);
  yield;
  const navigation = addTabs(lobby);
  yield;
  addLobbyBanners(lobby, root);

  // The keys are the names of MainScene's fields. The notice goes along unbuilt, as MainScene
  // makes one only if none is left from an earlier lobby.
  return {
    pageView,
    deck_script: deck,
    nodeBattle,
    roleinfo: topBar,
    navigation,
    scrollNoticeNode: scrollNotice,
  };
});

function addPages(lobby: Node): PageView {
  return addPart(lobby, PageView, { edges: everywhere }, (view, root) => {
    const content = addNode(root);
    // The names must stay those of NodeLayerName: MainScene finds a page by its name and reads the
    // current one from it.
    for (const name of pages) addNode(content, { name });
    view.content = content;
    // Duration 0 shows the battle page without a slide past the shop, which is first in the row.
    view.turnTo(NodeLayerName.BattleLayer, 0);
    return { content };
  });
}
