/*
 * Shows the user agreement in a pop-up of the same size and build as the privacy agreement's.
 */
import { article, popup } from "@/kit";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { GameSetting_PrivateProtocolUsers_Txt } from "./PrivateProtocolUsers_txt";

export default popup(PopLayer, { title: "用户协议", size: [600, 960] }, (_, body) => {
  const { PrivateProtocolUsers_txt } = GameSetting_PrivateProtocolUsers_Txt;
  article(body, PrivateProtocolUsers_txt, { y: -12, width: 540, height: 850 });
  return {};
});
