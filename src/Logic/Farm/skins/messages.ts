/*
 * Takes the server's answers about farm skins and sprite skins to the farm manager. The two lists
 * are passed on as they come, while an answer to a change updates the worn skin only on success
 * and shows a tip for its result either way.
 */
import type { TipKey } from "@/generated/tips";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";

const Changed = proto.Msg_FarmSkinChangeRsp.ErrorCode;
const SpritesChanged = proto.Msg_FarmProductSkinChangeRsp.ErrorCode;

/**
 * Keyed by result code; `satisfies` has the compiler check the tip names while the exact keys are
 * kept.
 */
const tips = {
  farm: {
    [Changed.Succeed]: "Msg_FarmSkinChangeRsp_Succeed",
    [Changed.Failed]: "Msg_FarmSkinChangeRsp_Failed",
    [Changed.NotExist]: "Msg_FarmSkinChangeRsp_NotExist",
  },
  sprites: {
    [SpritesChanged.Succeed]: "Msg_FarmProductSkinChangeRsp_Succeed",
    [SpritesChanged.Failed]: "Msg_FarmProductSkinChangeRsp_Failed",
    [SpritesChanged.NotExist]: "Msg_FarmProductSkinChangeRsp_NotExist",
  },
} as const satisfies Record<string, Record<number, TipKey>>;

export default function listen(): void {
  Net.listen(Ptl.GetFarmSkinInfoRsp, (answer) => farmManager.setSkinList(answer));
  Net.listen(Ptl.GetFarmProductSkinInfoRsp, ({ skinList }) =>
    farmManager.setFarmProductSkins(skinList),
  );

  Net.listen(Ptl.FarmSkinChangeRsp, ({ result, id }) => {
    // On another result the manager isn't told, so a refused skin doesn't become the worn one.
    if (result === Changed.Succeed) farmManager.updateSkin(id);
    ShowTips(tips.farm[result]);
  });
  Net.listen(Ptl.FarmProductSkinChangeRsp, ({ result, id }) => {
    if (result === SpritesChanged.Succeed) farmManager.updateProductSkinID(id);
    ShowTips(tips.sprites[result]);
  });
}
