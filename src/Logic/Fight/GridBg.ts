/*
 * Draws a cell's shading and its frame independently of each other: the sprite is switched on and
 * off, while the frame is drawn anew each time.
 */
import { palette } from "@/art/style";
import { type Color, Component, type Drawing, type Sprite } from "@/engine";

/** The ground of one cell: shaded where nothing can go, framed where something can. */
export class GridBg extends Component {
  sprite!: Sprite;
  graphics!: Drawing;

  override onLoad(): void {
    this.showBg(false);
  }

  showBg(on: boolean): void {
    this.sprite.node.active = on;
  }

  showFrame(color: Color): void {
    const { width, height } = this.node;
    this.graphics.clear();
    for (const ink of [
      { line: palette.ink, lineWidth: 9 },
      { line: color, lineWidth: 5 },
    ]) {
      // Both strokes follow one path, so the color of 5 leaves 2 of ink on either side.
      this.graphics.rectangle(3 - width / 2, 3 - height / 2, width - 6, height - 6, ink, 11);
    }
  }

  hideFrame(): void {
    this.graphics.clear();
  }
}
