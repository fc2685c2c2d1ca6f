import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";

const noAction = { showAction: false } as const;
const { ItemQuality_White } = tab.ItemQuality;

async function openMachine() {
  const cards = tab.Data.CardTable.map(({ ID: staticId }, i) => ({
    staticId,
    level: 1 + (i % 9),
    count: i % 12,
  }));
  logIn({ items: cards.filter(({ count }) => count > 0) });
  const page = await openPopup("prefab/ChangeCardMLayer", noAction);
  page?.initData(0, ItemQuality_White);
  return page;
}

const choose = () =>
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SelectCard, { uuid: "item-11010", costcount: 1 });

const jump = async (needsDiamonds: boolean) => {
  const popup = await openPopup("prefab/JumpShop", noAction);
  popup?.initData(needsDiamonds);
};

export default {
  async machines() {
    logIn();
    const page = await openPopup("prefab/ChangeCardMachine", noAction);
    const rows = tab.Data.ChangeCardTable;
    page?.showMachines(new Map(rows.map(({ ID, ChangeTimes }) => [ID, ChangeTimes - (ID % 2)])));
    page?.showLocks(rows.slice(0, 3).map(({ OpenConditionPvePass }) => OpenConditionPvePass));
  },
  "nothing chosen": openMachine,
  async "card chosen"() {
    await openMachine();
    choose();
  },
  async "at work"() {
    const page = await openMachine();
    page?.onChanged(new proto.Msg_ChangeCardRsp());
  },
  "gold is short": () => jump(false),
  "diamonds are short": () => jump(true),
} satisfies Samples;
