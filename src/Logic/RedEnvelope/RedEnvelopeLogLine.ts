import { Component, type Label } from "@/engine";

/** Who has won, and how much. */
export class RedEnvelopeLogLine extends Component {
  player!: Label;
  amount!: Label;
}
