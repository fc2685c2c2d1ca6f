import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { HASTE, lineOf, type Said } from "../Chat";
import type { Player } from "../players/Player";
import { now } from "../time";
import type { Alliance } from "./Alliance";
import type { Alliances } from "./Alliances";

const { AllianceChannel } = proto.ChatChannelType;

/** So many can be read by who comes later. */
const LINES = 50;

/** What members say, and what happens in their alliance. */
export class AllianceLines {
  constructor(private readonly alliances: Alliances) {}

  say(alliance: Alliance, player: Player, said: Said): void {
    this.add(alliance, lineOf(player, said));
  }

  /** Something has happened to a member, or to all. Who comes and goes on and on isn't news. */
  report(alliance: Alliance, id: string, msgType: proto.GlobalMessageType, content = ""): void {
    const own = alliance.lines.filter(({ senderUUID }) => senderUUID === id);
    const utcTime = Math.max(now(), ...own.map((line) => 1 + (line.utcTime ?? 0)));
    if (utcTime > now() + 2 * HASTE) return;
    const { roleName: msgSenderName, headID: playerHeadID } =
      this.alliances.world.boards.summaryOf(id);
    this.add(
      alliance,
      new proto.ChatMsgData({
        msgType,
        content,
        msgSenderName,
        senderUUID: id,
        playerHeadID,
        utcTime,
      }),
    );
  }

  private add(alliance: Alliance, line: proto.ChatMsgData): void {
    alliance.lines = [...alliance.lines, line].slice(-LINES);
    this.alliances.touch(alliance);
    // Clients list it apart from the chat, too.
    const isNews = tab.Data.AllianceInnerMsgTableByMsgType.containsKey(line.msgType);
    if (isNews)
      this.alliances.tell(alliance, Ptl.AllianceMsgPush, { msg: new proto.AllianceMsgData(line) });
    else this.alliances.tell(alliance, Ptl.ChatMsgPush, { channel: AllianceChannel, msg: [line] });
  }

  /** After a login: the last since the player has joined. */
  catchUp(player: Player): void {
    const alliance = this.alliances.of(player.role.id);
    const since = alliance?.members[player.role.id]?.since ?? 0;
    const msg = (alliance?.lines ?? [])
      .filter(({ utcTime = 0 }) => utcTime >= since)
      .map((line) => new proto.ChatMsgData(line));
    if (msg.length > 0) player.send(Ptl.ChatMsgPush, { channel: AllianceChannel, msg });
  }
}
