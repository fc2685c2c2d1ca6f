/**
 * Set by environment variables:
 * PORT: where the server listens (8080);
 * DATA_FOLDER: where it keeps its players (data).
 */
export const settings = {
  port: Number(process.env.PORT || 8080),
  dataFolder: process.env.DATA_FOLDER || "data",
};
