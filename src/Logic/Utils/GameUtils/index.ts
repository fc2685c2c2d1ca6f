/* The toolkit of all screens, one module to its users. */
export * from "./flights";
export * from "./growth";
export * from "./itemDetails";
export * from "./items";
export * from "./localData";
export * from "./looks";
export * from "./modes";
export * from "./numberEffects";
export * from "./popups";
export * from "./resources";
export * from "./rewards";
export * from "./taskJump";
export * from "./texts";
export * from "./time";
export * from "./tips";
export * from "./values";
export * from "./vouchers";
