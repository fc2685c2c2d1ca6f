/*
 * Builds the panel of the daily specials: a countdown row, a grid of six cells and a foot with the
 * advert button. The nodes and labels go back under the field names that DailySpecials declares.
 */
import { addPart, type Node } from "@/engine";
import { caption, label } from "@/kit";
import { DailySpecials } from "./DailySpecials";
import { buttonRow, changeByAdvert, staysFor } from "./refresh.part";
import { goodsGrid, sectionPanel, sectionPlace } from "./section.part";

export const dailySpecials = (page: Node, help: (button: Node) => void): DailySpecials =>
  addPart(page, DailySpecials, sectionPlace("node_everyday_select"), (it, root) => {
    const panel = sectionPanel(root, "每日特价");
    const { line, time } = staysFor(panel, "更换倒计时:", help);
    const cells = goodsGrid(panel, 6);
    const foot = buttonRow(panel);
    const tipstxt = label(foot, { ...caption, width: 280, height: 30 });
    const refresh = changeByAdvert(foot, () => it.videoBtnRefreshClick());
    // The wait label sits in the advert button's own line and starts hidden, since showPause shows
    // either it or the refresh count.
    return {
      cells,
      refreshTimeRow: line,
      timeleft: time,
      tipstxt,
      m_videobtn: refresh.node,
      refreshadv_times: refresh.count,
      avdtimeleft: label(refresh.line, { ...caption, active: false }),
    };
  });
