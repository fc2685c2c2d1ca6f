import { Component } from "@/engine";

/** Makes a fight follow the tutorial's script. Switched on only in such fights. */
export class FightPvPRookie extends Component {}
