/**
 * Set by environment variables:
 * PORT: where the server listens (8080);
 * DATA_FOLDER: where it keeps its players (data);
 * TUTORIAL: 1 sends new players through the tutorial, which they skip otherwise;
 * NOTICE: scrolls over the lobby every ten minutes (a welcome).
 */
export const settings = {
  port: Number(process.env.PORT || 8080),
  dataFolder: process.env.DATA_FOLDER || "data",
  tutorial: process.env.TUTORIAL === "1",
  notice: process.env.NOTICE ?? "欢迎来到叮咚叠塔，祝各位召唤师旗开得胜！",
};
