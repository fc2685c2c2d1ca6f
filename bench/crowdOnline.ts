/*
 * Logs 1,000 players into one server and measures the processor time of four requests, two of
 * which concern everybody. The players connect by real sockets, but `costOf` hands its frames
 * straight to the server's own client objects. Server and sockets share one process, so the pauses
 * between requests keep most of the reading out of the figures.
 */
import { type MessageId, type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { buildFrame } from "../server/frame";
import type { GameServer } from "../server/GameServer";
import { percentile, print } from "./measure";
import { join, withServer } from "./server";

const CROWD = 1000;
/** Everybody may speak or invite once in a while only: each time it is somebody else. */
const TIMES = 30;

/** What it costs the server when all are told something, and when somebody asks for much. */
export default function benchCrowdOnline(): Promise<void> {
  return withServer(async (server) => {
    await Promise.all(Array.from({ length: CROWD }, () => join(server)));
    // `join` returns once the login is sent, not answered, so the logins get three seconds to
    // settle.
    await new Promise((done) => setTimeout(done, 3000));
    const { WorldChannel: channel } = proto.ChatChannelType;
    const { WorldChannelPvP: type } = proto.FightType;
    const line = await costOf(server, Ptl.ChatSendMessageReq, { channel, message: "你好" });
    print(`a line that ${CROWD} players read`, `${line.toFixed(1)} ms (aim: 15 or less)`);
    const invitation = await costOf(server, Ptl.AllianceFightInvitationReq, { channel, type });
    print("an invitation to all of them", `${invitation.toFixed(1)} ms (aim: 15 or less)`);
    const ranking = await costOf(server, Ptl.GetPvpRankingListReq);
    print("a ranking for one", `${ranking.toFixed(2)} ms (aim: 1 or less)`);
    const achievements = { isWithRankInfo: true };
    const best = await costOf(server, Ptl.GetAchievementInfoReq, achievements);
    print("all achievements with the best players", `${best.toFixed(2)} ms (aim: 1 or less)`);
  });
}

/** Processor time in milliseconds, the median. */
async function costOf<Id extends MessageId>(
  { clients }: GameServer,
  id: Id,
  fields?: Partial<MessageOf<Id>>,
): Promise<number> {
  const frame = Buffer.from(buildFrame(id, fields));
  const costs: number[] = [];
  // Copies the first 30 clients into an array, and each sends the request once.
  for (const client of [...clients].slice(0, TIMES)) {
    const before = process.cpuUsage();
    client.receive(frame);
    const { user, system } = process.cpuUsage(before);
    // `cpuUsage` counts microseconds: 9,000 in user code and 3,000 in the system make 12 ms.
    costs.push((user + system) / 1000);
    // Lets the sockets take in what was just sent before the next measurement starts.
    await new Promise((done) => setTimeout(done, 50));
  }
  return percentile(costs, 0.5);
}
