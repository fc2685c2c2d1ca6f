import { Component } from "@/engine";

/** The season pass on the lobby's battle page. */
export class MainsceneBossBox extends Component {}
