import { Component, type RichText } from "@/engine";

/** How large the letters of a line may be that don't say it themselves. */
enum FontSize {
  FontSize26 = 26,
  FontSize30 = 30,
  FontSize40 = 40,
  FontSize50 = 50,
}

const { FontSize26, FontSize30, FontSize40, FontSize50 } = FontSize;

const CENTER = "<center>";

/** A line of a notice, in rich text. */
export class NoticeContentPfb extends Component {
  text!: RichText;

  initData(text: string): void {
    const align = text.includes(CENTER) ? "center" : this.text.style.align;
    this.text.setStyle({ fontSize: fontSizeFor(text), align });
    this.text.text = text.replace(CENTER, "");
  }
}

/** What suits the largest letters in the text. */
function fontSizeFor(text: string): FontSize {
  let largest = 0;
  for (const [, digits = ""] of text.matchAll(/size=(.{0,2})/gs)) {
    const size = Number.parseInt(digits, 10);
    if (Number.isNaN(size)) {
      console.log("公告文本字体大小有错误！");
      break;
    }
    largest = Math.max(largest, size);
  }
  return [FontSize26, FontSize30, FontSize40].find((size) => largest <= size) ?? FontSize50;
}
