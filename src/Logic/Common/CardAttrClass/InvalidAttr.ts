import { CardAttr, type CardAttrResult, noValue } from "./CardAttr";

export class InvalidAttr extends CardAttr {
  getAttrValue(): CardAttrResult {
    return noValue();
  }
}
