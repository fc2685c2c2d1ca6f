/*
 * Builds a scrolling grid with one button for each row of the icon table, and a tap hands that
 * row's `ID` to the popup.
 */
import { popup } from "@/kit";
import { iconButton } from "@/kit/button";
import { scrollArea } from "@/kit/scrollArea";
import { tab } from "@/Table/table_gen";
import { SelectAllianceIconPopLayer } from "./SelectAllianceIconPopLayer";

const options = { title: "选择徽章", size: [560, 720] } as const;

export default popup(SelectAllianceIconPopLayer, options, (it, body) => {
  const place = { y: -20, width: 520, height: 600 };
  // Five badges of 84 and four gaps of 16 take 484 of the 520.
  const { content } = scrollArea(body, { kind: "grid", columns: 5, spacing: 16, ...place });
  for (const { ID, IconPath } of tab.Data.AllianceIconTable)
    iconButton(content, IconPath, {
      name: `badge${ID}`,
      width: 84,
      height: 84,
      click: () => it.select(ID),
    });
  return {};
});
