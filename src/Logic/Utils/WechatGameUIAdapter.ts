import { Align, Component, douyin, type Node, wechat } from "@/engine";

/** How high the menu button is on the screen, with some room below. */
const MENU_BUTTON = 56;
/** What stands at the top of the screen there needs more room. */
const DOUYIN_EXTRA = 60;

/** How far that button lies below the upper edge of a screen so high; null where there is none. */
function menuTop(height: number): number | null {
  const host = wechat() ?? douyin();
  const menu = host?.getMenuButtonBoundingClientRect?.();
  const system = host?.getSystemInfoSync?.();
  if (!menu || !system) return null;
  return (height * menu.top) / system.screenHeight + (host === douyin() ? DOUYIN_EXTRA : 0);
}

/** What it takes of the upper part of a screen so high: 0 where there is none. */
export function menuRoom(height: number): number {
  const top = menuTop(height);
  return top === null ? 0 : top + MENU_BUTTON;
}

/** Moves its node below the menu button that mini-game hosts lay over the game. */
export class WechatGameUIAdapter extends Component {
  /** Added to the distance from the top. */
  OffsetY = 0;

  override onLoad(): void {
    const { parent } = this.node;
    const menu = parent && menuTop(parent.height);
    if (menu === null) return;
    const top = Math.max(0, menu + this.OffsetY);
    const align = this.node.get(Align) ?? this.node.add(Align);
    align.edges = { ...align.edges, top };
    console.log("menu button", { menu, top });
  }
}

/** For what lies in the upper right corner. `offset`: how far it keeps from the button. */
export function keepBelowMenu(node: Node, offset = 0): void {
  node.add(WechatGameUIAdapter).OffsetY = MENU_BUTTON + offset;
}
