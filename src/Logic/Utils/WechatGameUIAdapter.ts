import { Align, Component, douyin, type Node, wechat } from "@/engine";

/** How high the menu button is on the screen, with some room below. */
const MENU_BUTTON = 56;
/** What stands at the top of the screen there needs more room. */
const DOUYIN_EXTRA = 60;

/** Moves its node below the menu button that mini-game hosts lay over the game. */
export class WechatGameUIAdapter extends Component {
  /** Added to the distance from the top. */
  OffsetY = 0;

  override onLoad(): void {
    const host = wechat() ?? douyin();
    const menu = host?.getMenuButtonBoundingClientRect?.();
    const system = host?.getSystemInfoSync?.();
    const { parent } = this.node;
    if (!menu || !system || !parent) return;
    const extra = host === douyin() ? DOUYIN_EXTRA : 0;
    const share = menu.top / system.screenHeight;
    const top = Math.max(0, parent.height * share + this.OffsetY + extra);
    const align = this.node.get(Align) ?? this.node.add(Align);
    align.edges = { ...align.edges, top };
    console.log("menu button", { menu, system, height: parent.height, top });
  }
}

/** For what lies in the upper right corner. `offset`: how far it keeps from the button. */
export function keepBelowMenu(node: Node, offset = 0): void {
  node.add(WechatGameUIAdapter).OffsetY = MENU_BUTTON + offset;
}
