/*
 * Shows the rule texts for alliances and for the sign-in gift, each after logging a player in.
 */
import type { Samples } from "@/dev/samples";
import { textRule } from "@/Logic/Utils/TextRule";
import { HelpTitleName } from "@/Table/enums";
import { logIn } from "@/testing/player";

export default {
  "of alliances": () => {
    logIn();
    return textRule.showRule(HelpTitleName.HelpTitleName_AllianceHelp);
  },
  "of the sign-in gift": () => {
    logIn();
    return textRule.showRule(HelpTitleName.HelpTitleName_Prometheus);
  },
} satisfies Samples;
