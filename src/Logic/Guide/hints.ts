import { Component } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Draws the eye to a place. */
export class GuideFrameTips extends Component {
  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.HideFrameTips, () => this.node.destroy(), this);
  }
}

/** Shows that a tower can be dragged onto the one above it. */
export class GuideExchangeTip extends Component {
  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.HideExchangeTips, () => this.node.destroy(), this);
  }
}
