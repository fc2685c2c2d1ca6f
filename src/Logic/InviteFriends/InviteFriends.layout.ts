/*
 * Builds the window for staged invitations and the prefab of its friend slots. Nodes are created
 * here with fixed texts and positions, and those that change are returned under the member names
 * that InviteFriends fills in later. Clicks go the other way, through closures that call the
 * window's methods.
 */
import { fontSizes } from "@/art/style";
import { addNode, LayoutBox, prefab } from "@/engine";
import {
  amount,
  button,
  heading,
  headline,
  iconButton,
  inset,
  label,
  panel,
  picture,
  popup,
  remark,
  row,
  simpleItemPrefab,
  strong,
} from "@/kit";
import { InviteFriends } from "./InviteFriends";
import { InviteSlot } from "./InviteSlot";

/**
 * The picture starts as the plus sign of a free place; InviteSlot replaces it and fills the label
 * below once a friend is known.
 */
const slot = prefab(InviteSlot, { width: 122, height: 150 }, (_, root) => {
  inset(root, { y: 14, width: 116, height: 116 });
  return {
    icon: picture(root, "InviteFriends/add", { y: 14, width: 96, height: 96 }),
    scoretxt: label(root, { ...remark, y: -60 }),
  };
});

export default popup(InviteFriends, { title: "邀请好友", size: [600, 860] }, (it, body) => {
  iconButton(body, "UI/help", { x: -242, y: 336, width: 56, height: 56, click: () => it.help() });
  const size = { width: 150, height: 66, fontSize: fontSizes.text } as const;
  const click = () => it.lookInviteList();
  const list = button(body, "邀请列表", { ...size, x: 200, y: 336, color: "blue", click });

  const goal = row(body, { y: 250, spacing: 8 });
  label(goal, { ...headline, text: "邀请" });
  const stageNum = label(goal, { ...headline, ...amount });
  label(goal, { ...headline, text: "位好友" });
  const missing = row(body, { y: 204, spacing: 4 });
  label(missing, { ...remark, text: "还差" });
  const desc = label(missing, { ...amount, fontSize: fontSizes.small });
  label(missing, { ...remark, text: "位" });

  inset(body, { y: 86, width: 540, height: 190 });
  // This row starts empty. InviteFriends puts one item per reward into it and clears it before
  // each redraw.
  const awardLayout = addNode(body, { y: 96 });
  awardLayout.add(LayoutBox).setStyle({ kind: "row", spacing: 60 });

  // Holds the friends' row and both large buttons, so that one switch hides them together when the
  // season's limit is reached.
  const inviteFriendNode = addNode(body);
  const friends = addNode(inviteFriendNode, { y: -124 });
  friends.add(LayoutBox).setStyle({ kind: "row", spacing: 10 });
  // The invite and claim buttons share this place, which works because the window shows one and
  // hides the other by whether the goal is reached. The claim button starts hidden.
  const press = { y: -316, width: 260, height: 92 } as const;
  const invite = button(inviteFriendNode, "邀请好友", { ...press, click: () => it.invite() });
  const claim = { ...press, color: "green", click: () => it.getAward() } as const;

  // The help lies over the rewards by its z of 3 and starts hidden. A touch within it does not
  // close it, which keeps its own button usable.
  const tips = panel(body, { y: 150, width: 520, height: 260, z: 3, active: false });
  label(tips, {
    text: "好友通过你分享的卡片进入游戏，\n奖杯达到要求后即计入邀请人数。",
    y: 46,
    width: 460,
    lineHeight: 36,
  });
  button(tips, "活动说明", { ...size, y: -70, color: "blue", click: () => it.explain() });
  return {
    stageNum,
    desc,
    awardLayout,
    inviteFriendNode,
    inviteBtn: invite.node,
    getawardBtn: button(inviteFriendNode, "领取奖励", { ...claim, active: false }).node,
    awardTemplete: simpleItemPrefab({ size: 120 }),
    yqhy_jia: label(body, { ...heading, text: "+", y: 96, fontSize: 48, active: false }).node,
    inviteFriendHeadListNode: friends,
    addTempForCopy: slot,
    noawardNode: label(body, {
      ...strong,
      text: "本赛季的邀请人数已达上限",
      y: 86,
      active: false,
    }).node,
    reddotlist: picture(list.node, "UI/red_dot", { x: 68, y: 26, active: false }).node,
    tipsNode: tips,
  };
});
