/*
 * Builds the daily invitation popup: a row of places for friends, the reward below it, and one
 * spot for the buttons. InviteFriendEveryDay gets the changing nodes as members and decides which
 * of them show.
 */
import { addNode } from "@/engine";
import {
  amount,
  button,
  heading,
  headline,
  inset,
  label,
  picture,
  popup,
  row,
  strong,
} from "@/kit";
import { DAILY_FRIENDS } from "./dailyFriends.rules";
import { InviteFriendEveryDay } from "./InviteFriendEveryDay";

export default popup(InviteFriendEveryDay, { title: "每日邀请", size: [580, 720] }, (it, body) => {
  label(body, { ...headline, text: "今日邀请有礼", y: 246 });
  const places = row(body, { y: 120, spacing: 16 });
  // DAILY_FRIENDS sets the number of places and thereby the goal, since the popup compares its
  // friends with the length of addflag1.
  const addflag1 = Array.from({ length: DAILY_FRIENDS }, () => {
    const place = inset(places, { width: 150, height: 150 });
    return picture(place, "InviteFriends/add", { width: 122, height: 122 });
  });
  // Shares its height with the claimed label; the popup shows the one until the day is finished
  // and the other afterwards.
  const awardPreNode = row(body, { y: -70, spacing: 10 });
  label(awardPreNode, { ...strong, text: "好友到来即可领取" });
  const awardIcon = picture(awardPreNode, "", { width: 72, height: 72 });
  const press = { y: -230, width: 260, height: 92 } as const;
  const inviteNode = addNode(body);
  button(inviteNode, "邀请好友", { ...press, click: () => it.invite() });
  const claim = { ...press, color: "green", click: () => it.getAward() } as const;
  return {
    addflag1,
    awardPreNode,
    awardIcon,
    inviteNode,
    awardCnt: label(awardPreNode, { ...heading, ...amount }),
    getawardNode: button(body, "领取奖励", claim).node,
    aleadyGetAwardNode: label(body, { ...heading, text: "今日奖励已领取", y: -70 }).node,
  };
});
