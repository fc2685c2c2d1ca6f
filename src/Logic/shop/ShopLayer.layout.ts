import { Align, prefab } from "@/engine";
import { column, everywhere, heading, label, scrollArea } from "@/kit";
import { shopEvilPassNode } from "@/Logic/BossBox/ShopEvilPassNode.part";
import { heroillShopNode } from "@/Logic/HeroIllustrate/HeroillShopNode.part";
import { pullCard } from "@/Logic/PullCard/PullCard.part";
import { ShopLayer } from "./ShopLayer";

const WIDTH = 620;
/** The lobby's own bars lie over both ends. */
const edges = { left: 10, right: 10, top: 84, bottom: 108 };

export default prefab(ShopLayer, { edges: everywhere }, (_, root) => {
  const goods = scrollArea(root, {
    width: WIDTH,
    height: 100,
    spacing: 40,
    padding: { top: 40, bottom: 60 },
  });
  goods.node.add(Align).edges = edges;
  const { content } = goods;
  pullCard(content);
  const heroGifts = column(content);
  shopEvilPassNode(content);
  label(content, { ...heading, text: "更多商品正在筹备，敬请期待" });
  return { heroGifts, heroGiftsPrefab: heroillShopNode };
});
