import { proto } from "@/Protocol/client_protocol";
import { mailsOf, sendMail } from "../players/mails";
import type { Player } from "../players/Player";
import { expReward, itemReward } from "../players/rewards";
import { isRobot } from "../robots";
import type { World } from "../World";
import type { Alliance } from "./Alliance";

const { CTI_Gold } = proto.ConstItemID;
const { MailState_UnRead } = proto.MailState;

/** For each other member of whoever buys a season pass. */
const SHARED_GOLD = 500;

export const from = ({ name: sender, icon }: Alliance) => ({
  sender,
  icon,
  type: proto.MailType.MailType_Alliance,
});

/** Whoever comes and goes is greeted again once the last greeting has been read. */
export function greet(player: Player, alliance: Alliance): void {
  const title = "欢迎加入公会";
  const content = `欢迎加入${alliance.name}！\\n在公会频道打个招呼，和大家一起守塔吧。`;
  const isKnown = mailsOf(player).some(
    ({ letter, state }) => letter.title === title && state === MailState_UnRead,
  );
  if (!isKnown) sendMail(player, { ...from(alliance), title, content });
}

/** For a bath that couldn't be taken, or whose end came with leaving the alliance. */
export function payBath({ payouts }: Pick<World, "payouts">, id: string, exp: number): void {
  const content = "这是你在温泉休息获得的经验，请查收。";
  payouts.owe(id, { title: "温泉奖励", content, rewards: [expReward(exp)] });
}

export function shareGold({ alliances, payouts }: World, buyer: string): void {
  const alliance = alliances.of(buyer);
  if (!alliance) return;
  const content = `${alliances.nameOf(buyer)}购买了赛季通行证，请大家收下这份金币。`;
  const rewards = [itemReward(CTI_Gold, SHARED_GOLD)];
  for (const id of Object.keys(alliance.members))
    if (id !== buyer && !isRobot(id))
      payouts.owe(id, { ...from(alliance), title: "来自公会成员的礼物", content, rewards });
}
