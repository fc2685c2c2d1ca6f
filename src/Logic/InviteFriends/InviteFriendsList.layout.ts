/*
 * Builds the window that lists the friends brought so far, and the prefab for one of its rows. The
 * window gets an empty scroll area and the row prefab, and InviteFriendsList fills the one with
 * instances of the other. A row's closures call its own component, so each button acts for the
 * friend in that row.
 */
import { fontSizes } from "@/art/style";
import { prefab, Sprite } from "@/engine";
import {
  amount,
  button,
  iconButton,
  label,
  picture,
  popup,
  remark,
  row,
  scrollArea,
  strong,
} from "@/kit";
import { rankingPlace } from "@/Logic/Ranking/rankingRow.part";
import { InviteFriendsList } from "./InviteFriendsList";
import { InviteFriendsListCell } from "./InviteFriendsListCell";

/**
 * Row and scroll area share this width; a change here moves both.
 */
const ROW = { width: 552, height: 108 } as const;

const cell = prefab(InviteFriendsListCell, ROW, (it, root) => {
  const place = rankingPlace(root);
  const head = iconButton(root, "", {
    x: -150,
    width: 80,
    height: 80,
    click: () => it.onClickOpenRoleSys(),
  });
  // Anchored at its left edge, so the picture and amount grow to the right from below the name's
  // start.
  const diamonds = row(root, { x: -94, y: -20, anchor: [0, 0.5], spacing: 4 });
  picture(diamonds, "ItemIcon/diamond", { width: 34, height: 34 });
  // The claim button and the claimed label share this x, as a row shows one or the other.
  const side = { x: 196, width: 126, height: 66, fontSize: fontSizes.text } as const;
  const name = { x: -94, y: 20, width: 216, height: 32, align: "left" } as const;
  return {
    place,
    head: head.node.get(Sprite)!,
    friendName: label(root, { ...strong, ...name }),
    diamonds: label(diamonds, amount),
    btnClaim: button(root, "领取", { ...side, color: "green", click: () => it.onClickGetAward() })
      .node,
    claimed: label(root, { ...strong, text: "已领取", x: side.x }).node,
  };
});

export default popup(InviteFriendsList, { title: "邀请列表", size: [600, 900] }, (it, body) => {
  button(body, "邀请好友", { y: -376, width: 240, click: () => it.invite() });
  return {
    content: scrollArea(body, { y: 34, width: ROW.width, height: 700, spacing: 8 }).content,
    cell,
    emptyNode: label(body, { ...remark, fontSize: fontSizes.text, text: "还没有邀请到好友" }).node,
  };
});
