import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";

const { Succeed, AlreadyFriend, RoleInexistence } = proto.Msg_AddFriendRsp.ErrorCode;

answer(Ptl.CheckPlayerIsMyFriendReq, ({ playerUUID }, player) => {
  const bMyFriend = player.data.friends.includes(playerUUID);
  player.send(Ptl.CheckPlayerIsMyFriendRsp, { bMyFriend });
});

// The server's own fighters are glad of every friend.
answer(Ptl.AddFriendReq, ({ roleID }, player) => {
  const { friends } = player.data;
  const isKnown = friends.includes(roleID);
  const result = !roleID ? RoleInexistence : isKnown ? AlreadyFriend : Succeed;
  if (result === Succeed) friends.push(roleID);
  player.send(Ptl.AddFriendRsp, { result });
});
