import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { countDeed } from "../players/deeds";
import { keep } from "../players/PlayerData";

const { Succeed, AlreadyFriend, RoleInexistence } = proto.Msg_AddFriendRsp.ErrorCode;

/** Role ids. */
const friendsOf = keep<{ friends: string[] }>({ friends: [] });

answer(Ptl.CheckPlayerIsMyFriendReq, ({ playerUUID }, player) => {
  const bMyFriend = friendsOf(player).friends.includes(playerUUID);
  player.send(Ptl.CheckPlayerIsMyFriendRsp, { bMyFriend });
});

// The server's own fighters are glad of every friend.
answer(Ptl.AddFriendReq, ({ roleID }, player) => {
  const { friends } = friendsOf(player);
  const isKnown = friends.includes(roleID);
  const result = !roleID ? RoleInexistence : isKnown ? AlreadyFriend : Succeed;
  if (result === Succeed) {
    friends.push(roleID);
    countDeed(player, tab.TaskFinishType.TaskFinishType_AddGameFriendCount);
  }
  player.send(Ptl.AddFriendRsp, { result });
});
