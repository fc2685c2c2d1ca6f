/*
 * Shows the privacy agreement as one long article; plain `PopLayer` is enough, since nothing in it
 * reacts.
 */
import { article, popup } from "@/kit";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { GameSetting_PrivateProtocol_Txt } from "./PrivateProtocol_txt";

export default popup(PopLayer, { title: "隐私协议", size: [600, 960] }, (_, body) => {
  const { PrivateProtocol_txt } = GameSetting_PrivateProtocol_Txt;
  article(body, PrivateProtocol_txt, { y: -12, width: 540, height: 850 });
  return {};
});
