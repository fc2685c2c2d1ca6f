import type { Rows } from ".";

export default {
  TipsTable: {
    OtherPlayer_lockFarm: "孵化基地尚未开放",
    Msg_FarmLikesRsp_LikesTopLimit: "每天最多点赞%d次",
  },
} satisfies Rows;
