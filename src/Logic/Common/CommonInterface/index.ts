/* What all features share in words, orders and rules: one module to its users. */
export * from "./adverts";
export * from "./cardLevel.rules";
export * from "./constants.rules";
export * from "./displaySettings";
export * from "./gates";
export * from "./reports";
export * from "./rewards";
export * from "./sorts";
export * from "./values";
