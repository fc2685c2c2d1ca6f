import { atStart } from "@/Logic/Common/account/account";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Tells young players when they may play. */
export class PreventIndulgeNode extends PopLayer {
  /** The player has to leave: the end of the connection leads to the login, not to a new try. */
  static bPreventIndulge = false;
}

atStart(() => {
  PreventIndulgeNode.bPreventIndulge = false;
});
