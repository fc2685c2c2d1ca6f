import { Component } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";

/** A part of the shop's page. Until there is something to sell it is hidden, and takes no room. */
export abstract class ShopSection extends Component {
  /** By the screen, from its start: a hidden node wouldn't come to it. */
  listen(): void {}

  /** Each time that the server has told what the shop sells. */
  render(_shop: proto.Msg_GetShopInfoRsp): void {}
}
