import { Component, type Node, type Toggle } from "@/engine";

/** Leads to the tasks of a day. */
export class DayTab extends Component {
  toggle!: Toggle;
  lock!: Node;
  dot!: Node;
}
