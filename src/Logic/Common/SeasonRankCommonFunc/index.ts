/* The arithmetic of the season ladder, one module to its users. */
export * from "./countdown";
export * from "./ladder";
export * from "./progress";
export * from "./rewards";
export * from "./unlockedCards";
