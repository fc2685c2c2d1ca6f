import { Component, type Sprite } from "@/engine";
import { ManagerNotice } from "./ManagerNotice";

/** A picture in a notice, no wider than the notice itself. */
export class NoticeImgPfb extends Component {
  picture!: Sprite;

  async initData(address: string): Promise<void> {
    const isShown = await ManagerNotice.getInstance().downloadImg(address, this.picture);
    const { node } = this;
    const room = node.parent?.width ?? 0;
    if (isShown && node.width > room) node.setSize(room, (node.height * room) / node.width);
  }
}
