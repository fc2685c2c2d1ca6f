/*
 * Shows one gold reward with its wave, and hands a click on it to whoever set it up. setRewardData
 * fills in the labels and passes the status on to setStatus, which can also be called alone later,
 * when just the status has changed.
 */
import { type Button, Component, type Label, type Node } from "@/engine";
import { setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { Incomplete, Complete, Received } = proto.PveDailyStatus;

type Click = (wave: number, gold: number, status: proto.PveDailyStatus) => void;

/** Gold for holding out so many waves. */
export class PveClearReward extends Component {
  lbl_gold!: Label;
  lbl_wave!: Label;
  reddot!: Node;
  received!: Node;
  /** Turns grey once it was taken. */
  face!: Node;
  button!: Button;

  private _wave = 0;
  private _gold = 0;
  private _status = Incomplete;
  /**
   * Does nothing, so that a click before setClickCallback was called is harmless.
   */
  private _clickCallback: Click = () => {};

  Wave(): number {
    return this._wave;
  }

  setRewardData(gold: number, wave: number, status: proto.PveDailyStatus): void {
    this._gold = gold;
    this._wave = wave;
    this.lbl_gold.text = tab.Data.GetKeyValue_ConfigTable().MultiFlag + gold;
    this.lbl_wave.text = wave;
    this.setStatus(status);
  }

  setStatus(status: proto.PveDailyStatus): void {
    this._status = status;
    const isReceived = status === Received;
    this.reddot.active = status === Complete;
    this.received.active = isReceived;
    setNodeAllGray(this.face, isReceived);
    this.button.interactable = !isReceived;
  }

  setClickCallback(click: Click): void {
    this._clickCallback = click;
  }

  onClick(): void {
    // The status is read at the moment of the click, so a callback set once still gets the present
    // one after setStatus.
    this._clickCallback(this._wave, this._gold, this._status);
  }
}
