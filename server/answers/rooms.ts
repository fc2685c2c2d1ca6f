/*
 * Lets a player open a room for others to join and share it. The invitations, which belong to the
 * world, give out the room's ID.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { mayCall } from "../players/partners";

const { WorldChannelPvE, WorldChannelRaidPveBoss } = proto.FightType;

// A refusal stays unanswered: the client would open any answer as a room.
answer(Ptl.CreatePveRoomReq, ({ type, bSenior, raidID }, player, { invitations }) => {
  const terms = { type, bSenior, raidID };
  // Other fight types are turned away before mayCall is even asked.
  const isKnown = type === WorldChannelPvE || type === WorldChannelRaidPveBoss;
  if (!isKnown || !mayCall(player, terms)) return;
  player.send(Ptl.CreatePveRoomRsp, { type, bSenior, roomID: invitations.roomOf(player, terms) });
});

answer(Ptl.CreatePveRoomShareReq, (_message, player, { invitations }) => {
  if (invitations.share(player)) player.send(Ptl.CreatePveRoomShareRsp);
});
