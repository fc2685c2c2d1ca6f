/*
 * Lays out the end screen that NewFightEnd drives, and returns its parts under the names of that
 * class's fields. What depends on the outcome starts hidden and is switched on by the component
 * once the result is in. Buttons do no work here: each click goes to a method of the component.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import { addNode, LayoutBox, Skeleton } from "@/engine";
import { button, inset, label, picture, reveal } from "@/kit";
import { shareButton } from "@/kit/shareButton";
import { NewFightEnd } from "./NewFightEnd";
import { namePlate, rewardCell } from "./results.part";

const bold = { bold: true, outline: textOutline } as const;

export default reveal(NewFightEnd, (it, root) => {
  const end_te_xiao = addNode(root, { y: 390 }).add(Skeleton);
  end_te_xiao.setData("spine/result/names");

  // Cups and rewards hang below this one node, so a single switch reveals them together.
  const money = addNode(root, { active: false });
  const nodeCup = addNode(money, { y: -10, width: 260, height: 80 });
  picture(nodeCup, "ItemIcon/season_score", { x: -70, width: 76, height: 76 });
  const cupTips = inset(nodeCup, { active: false, y: 66, width: 320, height: 50 });
  label(cupTips, { text: "奖杯越多，赛季奖励越好", fontSize: fontSizes.small });
  const rewardLayout = addNode(money, { y: -120 });
  // The cells are added later without a position; the row places them.
  rewardLayout.add(LayoutBox).setStyle({ kind: "row", spacing: 14 });

  // Wraps the confirm button, so that it stays out of reach until the component activates this
  // node.
  const bt_disable = addNode(root, { active: false });
  button(bt_disable, "确 定", {
    name: "yes",
    y: -430,
    width: 260,
    click: () => it.onClickConfirm(),
  });
  const small = { width: 150, height: 64, fontSize: fontSizes.small, color: "blue" } as const;
  // The count of watched adverts and the tip are children of this button, so they show only while
  // it does.
  const advert = button(root, "看广告找回奖杯", {
    active: false,
    y: -260,
    width: 300,
    color: "green",
    click: () => it.onClickWatchAd(),
  });
  // The keys have to match the fields of NewFightEnd; a part under another name would leave its
  // field unset.
  return {
    end_te_xiao,
    money,
    bt_disable,
    nodeCup,
    cupTips,
    rewardLayout,
    pre_money_cell: rewardCell,
    pre_player: namePlate,
    lbl_sign: label(nodeCup, { ...bold, x: -6, fontSize: 54, color: palette.good }),
    lab_cup_count: label(nodeCup, {
      ...bold,
      x: 14,
      align: "left",
      fontSize: 54,
      color: palette.good,
    }),
    node_share_btn: shareButton(root, { active: false, y: -290 }),
    btn_watch_ad_resume_score: advert,
    lbl_watch_ad_left_time: label(advert.node, { ...bold, x: 190, align: "center" }),
    lbl_first_watch_ad_tip: label(advert.node, {
      text: "看完一段广告，丢掉的奖杯就会回来",
      y: -66,
      fontSize: fontSizes.small,
      color: palette.softText,
    }),
    btn_fight_data: button(root, "伤害统计", {
      ...small,
      x: -220,
      y: -430,
      click: () => it.onClickOpenDamage(),
    }),
    btn_add_friend: button(root, "加好友", {
      ...small,
      x: 220,
      y: -430,
      click: () => it.onAddFriend(),
    }),
  };
});
