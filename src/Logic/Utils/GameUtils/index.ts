/* The toolkit of all screens, one module to its users. */
export * from "./popups";
export * from "./resources";
export * from "./tips";
