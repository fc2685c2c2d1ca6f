import { operator } from "@/Update/operator";

/** Set by environment variables, which the README explains. */
export const settings = {
  port: Number(process.env.PORT || 8080),
  dataFolder: process.env.DATA_FOLDER || "data",
  tutorial: process.env.TUTORIAL !== "0",
  behindTutorial: process.env.TUTORIAL === "301",
  developer: process.env.DEVELOPER === "1",
  season: Number(process.env.SEASON || 0),
  doubleEnergy: Number(process.env.DOUBLE_ENERGY || 0),
  line: { delay: Number(process.env.DELAY || 0), holdUp: Number(process.env.HOLD_UP || 0) },
  boss: Number(process.env.BOSS || 0),
  opponent: (process.env.OPPONENT ?? "").split(",").map(Number).filter(Boolean),
  autoPlay: process.env.AUTO_PLAY === "1",
  giftCode: process.env.GIFT_CODE ?? "叠塔666",
  tournament: process.env.TOURNAMENT === "1",
  maintenance: process.env.MAINTENANCE === "1",
  notice: process.env.NOTICE ?? `欢迎来到${operator.gameName}，祝各位召唤师旗开得胜！`,
};
