import { Component } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** For a clip that shrinks a request for support in the chat: it calls this at its end. */
export class ChatSupportShrinkEvent extends Component {
  disposeShrinkEvent(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChatModelShrinkSupportInfoEnd);
  }
}
