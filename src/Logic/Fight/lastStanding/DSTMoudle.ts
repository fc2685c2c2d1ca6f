/*
 * Lets the player pick one of three target rules from a list that opens under a button. A choice
 * goes out as a request, or through the fight scene for a chosen player, and only closes the list.
 * The label and the remembered rule change in `setSelectedIndex`, once the rule in force is known.
 */
import { Component, type Label, type Node, type Toggle } from "@/engine";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { FightInstance } from "../FightScene";

type Rule = proto.MultiPvpTargetRule;
const { Random, CounterAttack, SelectTarget } = proto.MultiPvpTargetRule;

export const targetRules: Readonly<Record<Rule, string>> = {
  [Random]: "随机目标",
  [CounterAttack]: "反击目标",
  [SelectTarget]: "指定目标",
};

/** Whom the player's energy and skills strike, in a battle of many. */
export class DSTMoudle extends Component {
  /** The rule in force. */
  lbl_rule!: Label;
  togsNode!: Node;
  /** One for each `Rule`, in that order. */
  toggles!: readonly Toggle[];

  private _selectedIndex: Rule = Random;

  override onLoad(): void {
    this.showtips(false);
  }

  onModleChoose(): void {
    this.showtips(!this.togsNode.active);
    // A choice that was never confirmed is undone here, as the list opens with the rule in force
    // checked.
    const toggle = this.toggles[this._selectedIndex];
    if (toggle) toggle.checked = true;
  }

  onRandomTog(): void {
    this.choose(Random);
  }

  onFanJiTog(): void {
    this.choose(CounterAttack);
  }

  onSpecalTog(): void {
    // Sends nothing itself: this rule also needs a player's number, which the scene adds.
    FightInstance?.RefreshDTSMoudle();
    this.showtips(false);
  }

  private choose(targetRule: Rule): void {
    Net.request(FightPtl.FightMultiPvpSetTargetRuleReq, { targetRule });
    this.showtips(false);
  }

  /** As the server has it. */
  setSelectedIndex(rule: Rule): void {
    this._selectedIndex = rule;
    this.lbl_rule.text = targetRules[rule];
    this.showtips(false);
  }

  showtips(visible: boolean): void {
    this.togsNode.active = visible;
  }
}
