/*
 * Builds the node tree of the card page and ties its taps to CardDetail. The heights are taken
 * from the screen once; a generator then builds the podium with its figure, the places for cores,
 * the panel, and last the tabs, lists and buttons, pausing between these steps. What it returns
 * carries nodes and parts under the names of the page's fields, which the page's methods rely on.
 * What shows when is decided in CardDetail.arrange, so some nodes built here take turns in one
 * place.
 */
import { fontSizes, palette } from "@/art/style";
import {
  addClips,
  addNode,
  addPart,
  Button,
  Clip,
  DESIGN_SIZE,
  LayoutBox,
  type Node,
  prefab,
  repeatForever,
  rotateBy,
  runAction,
  Skeleton,
  Sprite,
  screen,
} from "@/engine";
import {
  button,
  caption,
  cardCopies,
  column,
  everywhere,
  figure,
  heading,
  headline,
  iconButton,
  inset,
  label,
  panel,
  picture,
  redDot,
  remark,
  richText,
  row,
  scrollArea,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { itemFace } from "@/kit/itemFace";
import { coreSlot } from "@/Logic/CollectCore/coreSlot.part";
import { valueTip } from "@/Logic/Common/items/valueTip.part";
import { keepBelowMenu } from "@/Logic/Utils/WechatGameUIAdapter";
import { CardAttrItem } from "./CardAttrItem";
import { CardAttrItemLvUpPreview } from "./CardAttrItemLvUpPreview";
import { CardAttrList } from "./CardAttrList";
import { CardButtons } from "./CardButtons";
import { CardDetail } from "./CardDetail";
import { CardFigure } from "./CardFigure";
import { CardInfo } from "./CardInfo";
import { CardLevelReward } from "./CardLevelReward";
import { CardMilestones } from "./CardMilestones";
import { CardPreviews } from "./CardPreviews";

const WIDTH = 560;

/** Of an attribute. */
const ROW = 45;

/**
 * Tall screens have more room for the figure and for the list below it. Heights count from the
 * screen's lower edge.
 */
function measure() {
  const extra = screen.height - DESIGN_SIZE.height;
  // The panel and its list get the same share of the extra height, so the rest of the panel keeps
  // its size. With 200 extra the panel is 488 + 70 = 558 high and centred at 112 + 279 = 391, the
  // list is 225 + 70 = 295 high, the ground lies at 730 and the figure's scale is about 1.54. A
  // screen lower than the design makes the extra negative and shrinks them all.
  const panelHeight = 488 + 0.35 * extra;
  const panelBottom = 112;
  return {
    panel: { width: 616, height: panelHeight, y: panelBottom + panelHeight / 2 },
    list: { width: WIDTH, height: 5 * ROW + 0.35 * extra },
    ground: panelBottom + panelHeight + 60,
    figure: 1.25 + extra / 700,
  };
}

const pop = new Clip(0.3, {
  ".": [
    { at: 0, scale: 0.85 },
    { at: 0.14, scale: 1.06 },
    { at: 0.3, scale: 1 },
  ],
});

/**
 * CardDetail.celebrate plays it half a second after the new card has come, in the same step that
 * makes the headline's node active. Opacity is full from 0.2 on; only the scale still settles
 * after that.
 */
const appear = new Clip(0.35, {
  ".": [
    { at: 0, scale: 0.4, opacity: 0 },
    { at: 0.2, scale: 1.15, opacity: 255 },
    { at: 0.35, scale: 1 },
  ],
});

/**
 * What pops is the inner node, so the light, which hangs from the root, isn't scaled along with
 * it.
 */
const attribute = prefab(CardAttrItem, { width: WIDTH, height: ROW }, (_, root) => {
  const basic = addNode(root, { width: WIDTH, height: ROW });
  addClips(basic, { cardattr_item: pop });
  // Two less than the row's height: the list stacks its rows with no spacing, and this leaves a
  // thin gap between their grounds.
  const spr_bg = picture(basic, "UI/popImg", { width: WIDTH, height: ROW - 2, opacity: 22 }).node;
  const name = { text: "--", x: -218, align: "left", color: palette.softText } as const;
  const lbl_attr_name = label(basic, name);
  // Anchored at its right end, 16 inside the row's edge, so longer numbers grow to the left and
  // the right ends stay in line.
  const values = row(basic, { spacing: 8, x: WIDTH / 2 - 16, anchor: [1, 0.5] });
  return {
    node_basic_attr: basic,
    spr_bg,
    spr_attr_icon: addNode(basic, { x: -250, width: 40, height: 40 }).add(Sprite),
    lbl_attr_name,
    lbl_cur_attr_val: label(values, { text: "-", bold: true }),
    lbl_suffix_mark: label(values, remark),
    spr_arrow: picture(values, "cardDetail/next").node,
    lbl_next_attr_val: label(values, { text: "-", bold: true, color: palette.good }),
    node_uplv_spine: figure(root, "spine/card/rowLight"),
  };
});

const milestone = prefab(CardAttrItemLvUpPreview, { width: WIDTH, height: 60 }, (_, root) => {
  const line = inset(root, { width: WIDTH, height: 60 });
  const text = { align: "left", fontSize: fontSizes.small } as const;
  return {
    level_1: label(line, { ...text, x: -260, fontSize: fontSizes.text, bold: true }),
    title: label(line, { ...text, x: -160, text: "强化效果：" }),
    desctxt: label(line, { ...text, x: -62, width: 330 }),
  };
});

/** A round button with its name below. */
function sideButton(parent: Node, path: string, name: string, click: () => void): Button {
  // The button that comes back is the icon's, not this outer node's. Whatever is added to its
  // node, such as the red dot, is placed from the icon's centre.
  const place = addNode(parent, { width: 84, height: 104 });
  label(place, { ...caption, text: name, y: -42 });
  return iconButton(place, path, { y: 12, click });
}

/**
 * Builds all five buttons, of which CardButtons.show then picks. Two of them read the same but act
 * differently: btn_exit_goback closes the page, while btn_exit_uplv steps back from a new level
 * first and closes only a page at rest.
 */
function buttons(_: CardButtons, node: Node) {
  node.add(LayoutBox).setStyle({ kind: "row", spacing: 20 });
  const btn_exit_goback = button(node, "返回", { color: "blue" });
  const btn_exit_uplv = button(node, "返回", { color: "blue" });
  const btn_use = button(node, "上阵", { color: "green" });
  const btn_use_devil = button(node, "出战", { color: "green" });
  const btn_uplv = button(node, "", { width: 280 });
  // Both tips use this same spot in different colours. CardButtons.show turns on exactly one of
  // them, so a change of place has to reach both.
  const word = { ...heading, text: "升级", x: -72, y: 5 };
  picture(btn_uplv.node, "ItemIcon/gold", { x: 6, y: 5, width: 46, height: 46 });
  return {
    btn_exit_goback,
    btn_exit_uplv,
    btn_use,
    btn_use_devil,
    btn_uplv,
    lbl_cost_gold: label(btn_uplv.node, { ...strong, x: 36, y: 5, align: "left" }),
    lbl_uplv_tip: label(btn_uplv.node, word),
    lbl_uplv_tip_gray: label(btn_uplv.node, { ...word, color: "#d5d9ea" }),
  };
}

export default prefab(CardDetail, { edges: everywhere }, function* (it, root) {
  const size = measure();
  picture(root, "cardDetail/ground", { edges: everywhere });
  const floor = addNode(root, { edges: { bottom: 0, centerX: 0 } });

  // The figure
  const podium = addNode(floor, { y: size.ground });
  const light = picture(podium, "quality/white/rays", { y: 200, scale: 2.8 });
  light.node.opacity = 130;
  runAction(light.node, repeatForever(rotateBy(40, 360)));
  picture(podium, "UI/stage", { y: -10, scale: 1.1 });
  const sp_uplv = figure(podium, "spine/card/levelUp");
  // Anchored at the feet, so a larger scale on a tall screen lets the figure grow upwards from the
  // podium and not sink into it.
  const toy = addPart(
    podium,
    CardFigure,
    { width: 260, height: 320, anchor: [0.5, 0], scale: size.figure },
    (part, node) => {
      node.add(Button).onClick = () => part.onClickSwitchHeroSpine();
      const body = addNode(node).add(Skeleton);
      body.realTime = true;
      return { body };
    },
  );

  yield;
  // Between the figure and the panel
  const CoreNode = panel(floor, { y: size.ground + 14, width: 616, height: 156, active: false });
  // The panel around these places reaches 14 + 78 = 92 above the ground. When CardDetail.arrange
  // shows it, it lifts the podium by 108, which clears that edge by 16, and shrinks it to 0.74. A
  // change of the panel's height or place needs new numbers there too.
  const places = row(CoreNode, { y: 1, spacing: 56, scale: 0.9 });
  const cores = Array.from({ length: 3 }, () => coreSlot(places));

  yield;
  // The panel
  const node_panel = panel(floor, size.panel);
  const body = column(node_panel, {
    width: WIDTH,
    height: size.panel.height - 46,
    spacing: 10,
    valign: "top",
  });
  const node_card_info = addNode(body, { width: WIDTH, height: 96 });
  // The face's left edge meets the column's: its centre is at 48 - 280 = -232 and its width is 96,
  // so it ends at -184.
  const face = itemFace(addNode(node_card_info, { x: 48 - WIDTH / 2, width: 96, height: 96 }));

  // Takes turns with node_card_info in the column: arrange shows that one at rest and this one
  // while a new level is told, never both.
  const node_uplv = addNode(body, { width: WIDTH, height: 100 });
  addClips(node_uplv, { appear });
  label(node_uplv, { ...headline, text: "升级成功", y: 28 });
  const levels = row(node_uplv, { spacing: 14, y: -26 });
  const uplv = {
    lbl_uplv_name: label(levels, heading),
    lbl_cur_lv: label(levels, heading),
  };
  // Stands between the two levels because it is added between them; the order of these calls is
  // the order in the row.
  picture(levels, "cardDetail/next");
  const lbl_next_lv = label(levels, { ...headline, color: palette.highlight });

  const growth = row(body, { spacing: 16 });
  // Bar, gap and reward fill the column exactly: 330 + 16 + 214 = 560. Widening one means
  // narrowing another.
  const bar = cardCopies(growth, { width: 330, height: 38 });
  // These two hang from the floor, not from the reward's node, so they aren't laid out by the
  // column and stay when arrange hides the reward or the panel.
  const node_reward_ani = addNode(floor, { y: size.ground + 180, z: 5 });
  const node_reward_ret = valueTip(floor, { y: size.panel.y });
  const reward = addPart(growth, CardLevelReward, { width: 214, height: 44 }, (_, node) => {
    const gains = row(node, { spacing: 8 });
    const experience = picture(gains, "ItemIcon/role_exp", { width: 40, height: 40 }).node;
    const lbl_reward_value = label(gains, strong);
    const atkNode = row(gains, { spacing: 2 });
    picture(atkNode, "attribute/critical", { width: 36, height: 36 });
    return {
      lbl_reward_value,
      atkNode,
      lbl_reward_atk: label(atkNode, strong),
      node_reward_ani,
      node_end_mark: experience,
      node_reward_ret,
    };
  });

  yield;
  const node_tabs = tabBar(body, { width: WIDTH, height: 56 });
  const tabSize = { width: 200, height: 56 };
  // It starts out checked because arrange reads the flags of both tabs to choose the list. The
  // clicks do no more than call arrange again.
  const tog_attr = tab(node_tabs, "属性", {
    ...tabSize,
    checked: true,
    click: () => it.onToggleClickAttr(),
  });
  const tog_preview = tab(node_tabs, "升级预览", {
    ...tabSize,
    click: () => it.onToggleClickLvUp(),
  });

  // Has the same size as the milestones below, as the two take turns under the tabs. While a new
  // level is told, this one shows whichever tab is checked. The arrow is centred 14 above the
  // list's lower edge.
  const attributes = addPart(body, CardAttrList, size.list, (list, node) => ({
    scroll_view: scrollArea(node, { ...size.list, spacing: 0 }),
    cardAttrItemPrefab: attribute,
    downarrowforcardattritem: iconButton(node, "UI/arrow", {
      y: 14 - size.list.height / 2,
      angle: -90,
      scale: 0.55,
      click: () => list.onClickDown(),
    }),
  }));
  const milestones = addPart(body, CardMilestones, size.list, (_, node) => ({
    node_list: scrollArea(node, { ...size.list, spacing: 8 }).content,
    template_leveluppreview: milestone,
  }));

  // Around the figure
  const info = addPart(root, CardInfo, { edges: { top: 0, centerX: 0 } }, (_, node) => {
    // This node holds only the name at the top of the screen. The part also fills labels in the
    // panel's node_card_info and the rays on the podium, so hiding its node doesn't hide those;
    // arrange switches node_card_info separately.
    node.setSize(420, 110);
    // At 114 - 280 = -166, which is 18 to the right of the face. The description starts here too,
    // and its width of 560 - 114 = 446 takes it to the column's right edge.
    const beside = 114 - WIDTH / 2;
    const facts = row(node_card_info, { spacing: 14, x: beside, y: 30, anchor: [0, 0.5] });
    const lbl_lv = { x: WIDTH / 2, y: 30, align: "right", color: palette.highlight } as const;
    return {
      lbl_name: label(node, { ...strong, fontSize: 46, width: 400, height: 60 }),
      lbl_quality: label(facts, strong),
      lbl_attr_type: label(facts, strong),
      lbl_lv: label(node_card_info, { ...heading, ...lbl_lv }),
      rich_describe: richText(node_card_info, {
        x: beside,
        y: 8,
        width: WIDTH - 114,
        align: "left",
        valign: "top",
        fontSize: 22,
      }),
      spr_frame: face.frame,
      spr_portrait_bg: face.ground,
      spr_portrait: face.icon,
      spr_light: light,
    };
  });

  const node_top_bar = column(root, { edges: { left: 14, top: 130 }, spacing: 10 });
  const show = sideButton(node_top_bar, "cardDetail/show", "展示", () => it.onClickUseLiHui());
  // Stays on the page while the rest is hidden, since arrange ties this bar to the stage and to
  // owning the card, not to interfaceHidden. Otherwise nothing could bring the rest back.
  const hide = sideButton(node_top_bar, "cardDetail/eye", "隐藏", () => it.onClickHideUI());

  // Skin and offer each have a column of their own because arrange shows them on different
  // conditions: one needs a card with skins, the other an item whose gift is open.
  const heroSkin = column(root, { edges: { left: 14, top: 16 } });
  const skin = sideButton(heroSkin, "cardDetail/skin", "皮肤", () => it.onHeroSkin());

  const heroDiscount = column(root, { edges: { left: 92, top: 16 } });
  sideButton(heroDiscount, "cardDetail/gift", "特惠", () => it.onHeroDiscount());

  const previews = addPart(root, CardPreviews, { edges: { right: 14, top: 130 } }, (part, node) => {
    node.add(LayoutBox).setStyle({ kind: "column", spacing: 10 });
    const star = sideButton(node, "preview/strength/0", "升星预览", () => part.onClickStrength());
    const merge = sideButton(node, "preview/synthesis/1", "合成预览", () =>
      part.onClickSynthesis(),
    );
    // The stars belong to the podium, so they move and shrink with the figure when cores show.
    // Hiding the previews' own node doesn't hide them.
    const node_star = row(podium, { spacing: 2, y: 4, z: 1 });
    for (let i = 0; i < 4; i++) picture(node_star, "fight/star", { width: 44, height: 44 });
    return {
      btn_strength: star,
      btn_synthesis: merge,
      spr_strength: star.node.get(Sprite)!,
      spr_synthesis: merge.node.get(Sprite)!,
      node_star,
      sp_strength: figure(podium, "spine/card/strength", { y: 4, scale: 0.5 }),
    };
  });

  const btn_back = iconButton(root, "UI/close", {
    edges: { right: 16, top: 20 },
    // Not always the end of the page: after a new level, onClickClose leads back to all about the
    // card, and only at rest does it close.
    click: () => it.onClickClose(),
  });
  keepBelowMenu(btn_back.node);
  // The 110 is how far the previews start below the close button, 130 - 20, so the two keep their
  // distance when both are moved.
  keepBelowMenu(previews.node, 110);

  const node_bottom = addPart(root, CardButtons, { edges: { bottom: 14, centerX: 0 } }, buttons);
  const { btn_uplv, btn_exit_uplv, btn_exit_goback, btn_use, btn_use_devil } = node_bottom;
  // The clicks are set here because the builder of the buttons gets its own part and not the page.
  btn_uplv.onClick = () => it.onClickUpLv();
  btn_exit_uplv.onClick = () => it.onExitUpLv();
  btn_exit_goback.onClick = () => it.onExitGoback();
  btn_use.onClick = () => it.onClickUseCard();
  btn_use_devil.onClick = () => it.onClickUsedDevil();

  // The keys have to match the fields of CardDetail, hence the renaming of toy, bar and previews.
  // The podium must have its height by now: onLoad reads it as the ground to which arrange
  // returns.
  return {
    podium,
    CoreNode,
    cores,
    figure: toy,
    info,
    copies: bar,
    reward,
    attributes,
    node_synthesis_strength: previews,
    sp_uplv,
    node_top_bar,
    heroSkin,
    heroDiscount,
    skinRed: redDot(skin.node, { x: 28, y: 30, z: 1, active: false }).node,
    spr_show_on: picture(show.node, "cardDetail/shown").node,
    spr_ui_hidden: picture(hide.node, "cardDetail/eye_closed", { active: false }).node,
    btn_back,
    node_panel,
    node_card_info,
    node_tabs,
    tog_attr,
    tog_preview,
    milestones,
    node_uplv,
    ...uplv,
    lbl_next_lv,
    node_bottom,
  };
});
