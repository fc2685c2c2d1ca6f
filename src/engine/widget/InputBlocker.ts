import { Component } from "../Component";

/**
 * Keeps touches on its node from everything beneath it, and from the node's ancestors,
 * which hear them only on the way down. The node's own handlers run as ever.
 */
export class InputBlocker extends Component {}
