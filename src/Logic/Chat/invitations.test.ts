/*
 * Runs the client against a server inside the test and checks which invitations and fights the
 * chat shows after a login, a reconnection or a fresh start. The tests act on the server's world
 * directly, move the clock with pass and let the client catch up with run, then read the client's
 * lists. What they guard is that news missed while disconnected doesn't leave outdated lines
 * behind.
 */
import { beforeAll, expect, test } from "vitest";
import { forgetEverything } from "@/Logic/Common/account/account";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { offerInvitation } from "@/Logic/Friend/pendingInvitation";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { pass } from "@/testing/clock";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { newPlayer } from "../../../server/players/newPlayer";
import { ManagerLocalChatMsg } from "./ManagerLocalChatMsg";

const { WorldChannel, AllianceChannel } = proto.ChatChannelType;
const { WorldChannelPvP, AlliancePvP } = proto.FightType;

beforeAll(prepareClient);

test("after a reconnection, invitations that still stand are there, and no others", async () => {
  const server = new ServerInside();
  await server.logIn("lonely");
  // Answers in a fixed order: the red dot, the invitation in the world's channel, the friend's
  // invitation in the lobby. The second is undefined rather than false if the channel has no list,
  // so expecting false also demands that the list exists.
  const news = () => {
    const { AlliancePvpInvitation } = proto.GlobalMessageType;
    const lines = ManagerLocalChatMsg.getInstance().getLocalMsgCache(WorldChannel);
    return [
      ReddotManager.getInstance().GetRedDotVisible(RedDotType.NewFightInvitation),
      lines?.some(({ msgType }) => msgType === AlliancePvpInvitation),
      lobbyNews.current_friend_fight_invitation !== null,
    ];
  };
  // The test never makes the invitation in the world's channel itself; it comes from the server
  // while this time goes by. Only the friend's invitation is offered by hand below.
  pass(100);
  await run(1.5);
  const invitationTime = getServerUtcTime();
  offerInvitation(new proto.FriendFightInvitationData({ roomID: 1, invitationTime }));
  expect(news()).toEqual([true, true, true]);
  // The order matters: the client needs a moment to notice the cut before the button can be
  // tapped, and the time passes while it is disconnected.
  const newsAfter = async (seconds: number) => {
    server.cut();
    await run(0.5);
    pass(seconds);
    tap("btnReconnect");
    await run(0.5);
    return news();
  };
  // Friends don't wait for whoever has gone.
  expect(await newsAfter(1)).toEqual([true, true, false]);
  // Another 300 seconds have gone by on top of the first one, so the invitation in the chat has
  // run out as well, and its red dot must go with it.
  expect(await newsAfter(300)).toEqual([false, false, false]);
});

test("whoever logs in finds an open invitation beneath what was said before it", async () => {
  const server = new ServerInside();
  const { alliances, chat, invitations, players } = server.world;
  const other = newPlayer("other", "other");
  players.add(other);
  chat.sayToAll(other, { msgType: proto.GlobalMessageType.MemberNormalTxtMsg, content: "早" });
  // Sets the invitation 20 seconds after the greeting, so that sorting by time has a definite
  // answer.
  pass(20);
  invitations.invite(other, null, { type: WorldChannelPvP, bSenior: false, raidID: 0 });
  // The client sorts only what comes first, and members hear of their alliance, too.
  const member = newPlayer("member", "member");
  players.add(member);
  alliances.takeIn(alliances.find("ra19")!, "member");
  await server.logIn("member");
  const { AlliancePvpInvitation } = proto.GlobalMessageType;
  // The last message is the newest one. If the login's messages stayed in the order of their
  // arrival, the greeting could end up here.
  expect(ManagerLocalChatMsg.getInstance().getLastWorldMsg()?.msgType).toBe(AlliancePvpInvitation);
});

const reconnect = async () => tap("btnReconnect");

/**
 * Throws away the client's state but keeps the same server, so whatever the chat shows afterwards
 * has been sent again or was saved.
 */
async function startAnew(server: ServerInside): Promise<void> {
  forgetEverything();
  await prepareClient();
  await server.logIn("member");
}

test.each([
  ["reconnects", reconnect],
  ["starts the client anew", startAnew],
])("who %s finds no fight as running that has ended meanwhile", async (_, comeBack) => {
  const server = new ServerInside();
  const { alliances, invitations, players } = server.world;
  const given = { name: "一起", icon: 1, instruction: "", joinType: 1, joinMinScore: 0 };
  const { id } = alliances.found(await server.logIn("member"), given);
  // Two new players start a fight: one invites, the other accepts. The type is part of their IDs,
  // so the two fights don't share players. An alliance's id directs the invitation to its members;
  // null leaves it open to everybody.
  const fight = (type: proto.FightType, alliance: string | null) => {
    const [one, other] = [0, 1].map((i) => newPlayer(`${type}-${i}`, "fighter"));
    for (const player of [one!, other!]) players.add(player);
    const terms = { type, bSenior: false, raidID: 0 };
    invitations.accept(invitations.invite(one!, null, terms, alliance), other!);
  };
  fight(WorldChannelPvP, null);
  fight(AlliancePvP, id);
  await run(0.5);
  // A fight counts as running while its record bears the name "fight_start"; the record of its end
  // bears another.
  const states = () =>
    [WorldChannel, AllianceChannel].map((channel) =>
      ManagerLocalChatMsg.getInstance()
        .getLocalMsgCache(channel)
        ?.some(({ msgSenderName }) => msgSenderName === "fight_start"),
    );
  expect(states()).toEqual([true, true]);
  // Cut off before the fights end, so the client can't hear of it when it happens.
  server.cut();
  await run(0.5);
  // Nobody opens the fights.
  pass(70);
  // Gives the server time to act on the 70 seconds that have passed, before the player comes back.
  await run(1);
  await comeBack(server);
  await run(1);
  expect(states()).toEqual([false, false]);
});
