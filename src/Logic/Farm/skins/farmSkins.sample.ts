/*
 * Opens the skin page in five prepared situations: farm skins and sprite skins, worn or still to
 * be had. The manager is filled directly with made-up answers before the page opens, because
 * start() reads the worn skins from it.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmOf } from "@/testing/farm";
import { logIn } from "@/testing/player";
import { farmManager } from "../FarmManager";

const [MEADOW, BEACH, SNOW, BLOSSOM] = [24, 25, 26, 27];
const [DEFAULT, POND, EYE] = [60, 61, 62];

/** The player has the beach and the snow, and two looks for sprites. */
async function open(skinID = MEADOW, productSkinID = DEFAULT) {
  const { id } = logIn();
  farmManager.setFarmer(id);
  farmManager.takeFarm(id, farmOf({ skinID, productSkinID }));
  const skinList = [BEACH, SNOW].map((skin) => new proto.FarmSkinInfo({ id: skin }));
  farmManager.setSkinList(new proto.Msg_GetFarmSkinInfoRsp({ skinList }));
  farmManager.setFarmProductSkins([new proto.FarmProductSkinInfo({ id: POND })]);
  return openPopup("prefab/FarmSkinViewNode", { showAction: false });
}

/**
 * `chosen` is what gets previewed; by default it is the worn skin itself.
 */
async function openSprites(skinID: number, productSkinID: number, chosen = productSkinID) {
  const view = await open(skinID, productSkinID);
  // Put off until the page has started: start() sets the selection to the worn skins and would
  // undo an earlier choice.
  view?.scheduleOnce(() => {
    view.togProductSkin.checked = true;
    view.onSelectTog();
    // Comes after onSelectTog(), which itself pushes the worn skin.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FarmSkin_ChangeProduct_Select, chosen);
  });
}

export default {
  "of the farm": () => open(),
  snow: () => open(SNOW),
  async "to be had"() {
    const view = await open();
    view?.scheduleOnce(() =>
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FarmSkin_ChangeSelect, BLOSSOM),
    );
  },
  "of sprites": () => openSprites(BEACH, POND),
  "of sprites, to be had": () => openSprites(SNOW, DEFAULT, EYE),
} satisfies Samples;
