import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { settings } from "../settings";

const TEN_MINUTES = 600;
const NEVER = 2 ** 40;

answer(Ptl.ScrollNoticeReq, (_message, player) => {
  const { notice: contentTXT } = settings;
  const notice = { ID: 1, endTimeUTC: NEVER, playInterval: TEN_MINUTES, contentTXT };
  const notices = contentTXT ? [new proto.ScrollNoticeInfo(notice)] : [];
  player.send(Ptl.ScrollNoticeRsp, { notices });
});
