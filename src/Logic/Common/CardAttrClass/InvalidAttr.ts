/*
 * Answers with 0 and no next step, whatever is asked.
 */
import { CardAttr, type CardAttrResult, noValue } from "./CardAttr.rules";

export class InvalidAttr extends CardAttr {
  getAttrValue(): CardAttrResult {
    return noValue();
  }
}
