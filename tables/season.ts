import type { Rows } from ".";

export default {
  TipsTable: {
    Arenatxt: "竞技场",
    Msg_GetAchievementAwardRsp_Failed: "领取失败，请稍后再试",
  },
} satisfies Rows;
