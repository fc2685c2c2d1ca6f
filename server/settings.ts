import { operator } from "@/Update/operator";

/**
 * Set by environment variables:
 * PORT: where the server listens (8080);
 * DATA_FOLDER: where it keeps its players (data);
 * TUTORIAL: 0 lets new players skip the tutorial, 301 begins right behind its main line;
 * NOTICE: scrolls over the lobby every ten minutes (a welcome);
 * DEVELOPER: 1 obeys the commands of developers (`answers/developer.ts`);
 * SEASON: the season that runs, in place of the calendar's. A later one ends that of the players;
 * DOUBLE_ENERGY: for so many hours from the start victories bring twice the energy (0);
 * DELAY: milliseconds until an answer arrives (0);
 * HOLD_UP: for so many milliseconds nothing arrives, every 20 seconds (0);
 * BOSS: the boss that comes, by its number (any);
 * OPPONENT: the other deck, as "11000,11001,11002,11004,11010,20001" (one like the player's);
 * AUTO_PLAY: 1 lets the server fight in the players' place;
 * GIFT_CODE: brings every player who types it a gift, once;
 * TOURNAMENT: 1 begins a new knockout tournament now, which takes minutes and lets everybody in;
 * MAINTENANCE: 1 lets nobody log in.
 */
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
