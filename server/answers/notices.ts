import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { login } from "../occasions";
import type { Player } from "../players/Player";
import { settings } from "../settings";

const TEN_MINUTES = 600;
const NEVER = 2 ** 40;

/** Without a notice, the end of the one before. */
function tellNotice(player: Player): void {
  const { notice: contentTXT } = settings;
  const endTimeUTC = contentTXT ? NEVER : 0;
  const notice = { ID: 1, endTimeUTC, playInterval: TEN_MINUTES, contentTXT };
  player.send(Ptl.ScrollNoticeRsp, { notices: [new proto.ScrollNoticeInfo(notice)] });
}

answer(Ptl.ScrollNoticeReq, (_message, player) => tellNotice(player));

// The client asks once. Who comes back after a restart may find another notice.
login.on(tellNotice);
