/*
 * Opens the chapter screens in set states, to be looked at without a server. Each sample first
 * calls `win`, which logs a player in and sets the progress, and then opens its popup and hands it
 * the data that an answer or a fight would bring.
 */
import type { Samples } from "@/dev/samples";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { fightEnd, fighter } from "@/testing/fight";
import { logIn } from "@/testing/player";
import { ChapterProgress } from "./ChapterProgress";
import { openChapterMap } from "./openChapterMap";

/** The player has won so many passes, the first ones. */
function win(count: number): void {
  logIn({ rankData: { score: 400 } });
  // Wins are taken in the order of the table, across chapters: 12 are its first 12 rows.
  const winPass = tab.Data.ChapterPassTable.slice(0, count).map((pass) => pass.ChapterPassID);
  ChapterProgress.getInstance().chapterInfo = new proto.Msg_GetChapterPassInfoRsp({ winPass });
}

async function map(chapter: number, won: number): Promise<void> {
  win(won);
  await openChapterMap(chapter);
}

async function detail(pass: number): Promise<void> {
  // Four wins make 104 the last pass that is won and 105 the one that comes next.
  win(4);
  const popup = await openPopup("prefab/ChapterPassDetail");
  // The chapter is fixed, so `pass` has to be one of chapter 1.
  popup?.setView(1, pass);
}

/**
 * The deck, the lord and the ID are those of the test fighter; `passTimeTotal` is in seconds, so
 * 96 reads as 1 minute 36.
 */
const record = (name: string, passTimeTotal: number, allianceName = "") => {
  const { deckData, lordData, roleId } = fighter();
  const who = { roleId, name, headId: 11010, avatarFrame: 302, allianceName, allianceIcon: 1 };
  return new proto.ChapterPassRecord({ ...who, deckData, lordData, passTimeTotal });
};

export default {
  list: async () => {
    win(12);
    const list = await openPopup("prefab/ChapterMapList");
    // Shown straight from the progress that `win` has set, without waiting for an answer.
    list?.showChapters(ChapterProgress.getInstance().chapterInfo);
  },
  "map, begun": () => map(1, 3),
  "map, of the mine": () => map(2, 14),
  "map, all won": () => map(3, 30),
  story: async () => {
    await map(1, 4);
    const story = await openPopup("prefab/ChapterPassDialogue");
    story?.setView(1, 105);
  },
  "a pass that is won": () => detail(104),
  "a pass with a deck": () => detail(105),
  records: async () => {
    win(1);
    const records = await openPopup("prefab/ChapterPvePassRankLayer");
    const FightDatas = [record("小明", 96, "星星公会"), record("阿强", 118), record("小红", 130)];
    // `setList` drops whatever has not succeeded, so the result is given along with the records.
    const { Succeed: result } = proto.CommonErrorCode;
    records?.setList(new proto.Msg_ChapterPassBossLastRecordRsp({ result, FightDatas }));
  },
  won: async () => {
    win(4);
    // The popup takes the pass from here, so it is set before the popup opens.
    FightMsgManager.Instance.ChapterPassId = 105;
    const rewards = [
      [2, 30],
      [1, 500],
      [11010, 3],
    ].map(([rewardId, rewardCount]) => new proto.RewardSimpleInfo({ rewardId, rewardCount }));
    const result = await openPopup("prefab/ChapterFightEndWin");
    // Null stands where a fight would pass the way out.
    result?.setFightEndData(fightEnd({ isWin: true, rewards }), null);
    // 95 seconds, shown as 01:35.
    result?.setFightInfo(95);
  },
  lost: async () => {
    win(4);
    const result = await openPopup("prefab/ChapterFightEndFail");
    result?.setFightEndData(fightEnd(), null);
  },
} satisfies Samples;
