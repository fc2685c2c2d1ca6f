import { Ptl, proto } from "@/Protocol/client_protocol";
import { now } from "../time";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

/** Long enough to run past once, also behind others. */
const SHOWN_FOR = 120;

const waiting = keep<{ notices: string[] }>({ notices: [] });

let lastId = 1000;

const noticeOf = (contentTXT: string): proto.ScrollNoticeInfo =>
  new proto.ScrollNoticeInfo({ ID: ++lastId, endTimeUTC: now() + SHOWN_FOR, contentTXT });

/** Runs past once on the player's banner, or on entering the lobby the next time. */
export function notify(player: Player, text: string): void {
  if (player.client) player.send(Ptl.ScrollNoticeRsp, { notices: [noticeOf(text)] });
  else waiting(player).notices.push(text);
}

/** What the player hasn't seen yet. */
export const takeNotices = (player: Player): proto.ScrollNoticeInfo[] =>
  waiting(player).notices.splice(0).map(noticeOf);
