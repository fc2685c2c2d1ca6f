import { Component } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Lies beside the clip that shrinks a request for support; the clip calls it at its end. */
export class ChatSupportShrinkEvent extends Component {
  disposeShrinkEvent(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChatModelShrinkSupportInfoEnd);
  }
}
