/*
 * Exchanges the gift code of the settings for a fixed set of rewards, once per player. Used codes
 * are kept by their text, so a new code in the settings can be claimed by those who used the
 * former one.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { settings } from "../settings";

const { AlreadyExchange, Invalid, Succeed } = proto.Msg_ExchangeCodeRsp.ErrorCode;
const { CTI_Diamond, CTI_SummonXingshi } = proto.ConstItemID;
const { RewardType_SelectCardBySelf } = tab.RewardType;

/** Those that have brought their gift. */
const codesOf = keep<{ usedCodes: string[] }>({ usedCodes: [] });

answer(Ptl.ExchangeCodeReq, ({ code }, player) => {
  const { usedCodes } = codesOf(player);
  const isValid = code !== "" && code === settings.giftCode;
  if (!isValid || usedCodes.includes(code)) {
    // A valid code gets here only if it was used before, so validity alone picks the error.
    player.send(Ptl.ExchangeCodeRsp, { result: isValid ? AlreadyExchange : Invalid });
    return;
  }
  usedCodes.push(code);
  const rewards = player.give([
    itemReward(CTI_Diamond, 200),
    itemReward(CTI_SummonXingshi, 10),
    new proto.RewardSimpleInfo({ rewardType: RewardType_SelectCardBySelf, rewardCount: 1 }),
  ]);
  player.send(Ptl.ExchangeCodeRsp, { result: Succeed, rewards });
});
