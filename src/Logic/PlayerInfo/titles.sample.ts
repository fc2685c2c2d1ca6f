import type { Samples } from "@/dev/samples";
import { runningScene } from "@/engine";
import { tab } from "@/Table/table_gen";
import badge from "./TitleItemPrefab.layout";

const samples: Samples = {
  "every badge, the last in grey": () => {
    for (const [i, title] of tab.Data.TitleTable.entries()) {
      const item = badge.instantiate();
      runningScene()!.addChild(item.node);
      item.node.setPosition(120 + (i % 4) * 160, 1100 - Math.floor(i / 4) * 70);
      item.setInfo(title);
      item.setGrayState(i + 1 === tab.Data.TitleTable.length);
    }
  },
};

export default samples;
