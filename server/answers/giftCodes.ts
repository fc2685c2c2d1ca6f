import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { itemReward } from "../players/rewards";
import { settings } from "../settings";

const { AlreadyExchange, Invalid, Succeed } = proto.Msg_ExchangeCodeRsp.ErrorCode;

answer(Ptl.ExchangeCodeReq, ({ code }, player) => {
  const { usedCodes } = player.data;
  const isValid = code !== "" && code === settings.giftCode;
  if (!isValid || usedCodes.includes(code)) {
    player.send(Ptl.ExchangeCodeRsp, { result: isValid ? AlreadyExchange : Invalid });
    return;
  }
  usedCodes.push(code);
  const diamonds = itemReward(proto.ConstItemID.CTI_Diamond, 200);
  player.give([diamonds]);
  player.send(Ptl.ExchangeCodeRsp, { result: Succeed, rewards: [diamonds] });
});
