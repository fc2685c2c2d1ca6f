/*
 * Shows the friends' board without WeChat, by standing in for its host and drawing invented
 * friends on the canvas that the board displays. Where there is no document, a bare object with a
 * size takes the canvas's place and nothing is drawn.
 */
import { fontSizes, palette } from "@/art/style";
import type { Samples } from "@/dev/samples";
import type { HostCanvas } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { runInside } from "@/testing/hosts";
import { logIn } from "@/testing/player";
import { Among } from "./RankingListPopLayer";

/** As much of a browser's canvas as a list of friends takes. */
interface Canvas extends HostCanvas {
  getContext(kind: "2d"): {
    fillStyle: string;
    font: string;
    fillRect(x: number, y: number, width: number, height: number): void;
    fillText(text: string, x: number, y: number): void;
  };
}

/** Tests have none. */
declare const document: { createElement(tag: "canvas"): Canvas } | undefined;

const friends = ["小红", "阿强", "不爱吃香菜的猫", "Luna77", "小明", "守塔人", "月下"];

/** In WeChat's place. */
function drawFriends(canvas: Canvas): void {
  const pen = canvas.getContext("2d");
  pen.font = `bold ${fontSizes.heading}px sans-serif`;
  // Strips of 88 at steps of 96 leave gaps of 8. The scores fall by 210, from 2400 to 1140 for the
  // seventh.
  for (const [i, name] of friends.entries()) {
    pen.fillStyle = palette.inset;
    pen.fillRect(0, 96 * i, canvas.width, 88);
    pen.fillStyle = palette.text;
    pen.fillText(`${i + 1}`, 36, 96 * i + 55);
    pen.fillText(name, 110, 96 * i + 55);
    pen.fillStyle = palette.highlight;
    pen.fillText(`${2400 - 210 * i}`, canvas.width - 100, 96 * i + 55);
  }
}

export default {
  async "on WeChat's canvas"() {
    // typeof works even where document does not exist; naming it directly would throw there.
    const canvas = typeof document === "undefined" ? null : document.createElement("canvas");
    const wx = { getOpenDataContext: () => ({ canvas: canvas ?? { width: 0, height: 0 } }) };
    runInside({ wx }, tab.ChannelType.ChannelType_WechatGame);
    logIn();
    const popup = await openPopup("prefab/RankingListPopLayer", { showAction: false });
    // Leaves the pretended host again when the popup closes.
    popup?.setCloseCallBack(() => runInside({}));
    popup?.selectAmong(Among.WeChatToggle);
    if (popup) popup.friends.spr_loading_bg.active = false;
    // Last, because showing the board sets the canvas's size, which wipes a browser's canvas and
    // gives the width that the drawing uses.
    if (canvas) drawFriends(canvas);
  },
} satisfies Samples;
