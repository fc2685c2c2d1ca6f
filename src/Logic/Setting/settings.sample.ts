import type { Samples } from "@/dev/samples";
import { after } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { logIn } from "@/testing/player";

type Tab = "tog_set" | "fightSettingToggle" | "tog_privacy" | "tog_user" | "tog_zhuxiao";

const showTab = (tab: Tab) => async () => {
  logIn({ LiveFight: true });
  const settings = await openPopup("prefab/SettingNode");
  after(0.1, () => {
    if (!settings) return;
    settings[tab].checked = true;
    settings.onSelectTog();
  });
};

export default {
  game: showTab("tog_set"),
  performance: showTab("fightSettingToggle"),
  "privacy policy": showTab("tog_privacy"),
  "terms of use": showTab("tog_user"),
  "deleting an account": showTab("tog_zhuxiao"),
} satisfies Samples;
