/*
 * Builds the window of TitleSelectLayer: a scroll area whose content takes the groups of titles,
 * built with canChoose off.
 */
import { popup, scrollArea } from "@/kit";
import { TitleSelectLayer } from "./TitleSelectLayer";
import { TITLES_WIDTH, titleGroups } from "./titleGroups.part";

export default popup(TitleSelectLayer, { title: "称 号", size: [604, 640] }, (_, body) => {
  const { content } = scrollArea(body, { y: -22, width: TITLES_WIDTH, height: 540, spacing: 20 });
  return { titleGroups: titleGroups(body, content, content, { canChoose: false }) };
});
