/*
 * Lets players into the passes of chapters and tells them what they have won, what is open and who
 * was fastest. Both fight types share one entrance, which checks the pass and starts a
 * ChapterFight that is handed the world's clear records. The record request reads from those same
 * records.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { entrance } from "../entrances";
import { ChapterFight, isDuel } from "../matches/ChapterFight";
import { chaptersOpenTo, mayPlay, passesWonBy } from "../players/chapters";

const { Succeed, Failed } = proto.CommonErrorCode;
const { ChapterPassNormal, ChapterPassBoss } = proto.FightType;

for (const type of [ChapterPassNormal, ChapterPassBoss]) {
  entrance(type, (player, { passId }, { matches, clearRecords }) => {
    const pass = tab.Data.ChapterPassTableByChapterPassID.getValue(passId);
    // The type asked for has to fit the pass: duels are entered as boss fights only, the others as
    // normal ones only.
    if (!pass || isDuel(pass) !== (type === ChapterPassBoss) || !mayPlay(player, passId))
      return false;
    matches.start([player], (id) => new ChapterFight(id, player, pass, clearRecords));
    return true;
  });
}

answer(Ptl.GetChapterPassInfoReq, (_message, player) => {
  player.send(Ptl.GetChapterPassInfoRsp, {
    winPass: [...passesWonBy(player)],
    openChapterIDs: chaptersOpenTo(player),
  });
});

answer(Ptl.ChapterPassBossLastRecordReq, ({ passID }, player, { clearRecords }) => {
  // An unknown pass fails, while a known one succeeds with whatever records there are.
  const isKnown = tab.Data.ChapterPassTableByChapterPassID.containsKey(passID);
  player.send(
    Ptl.ChapterPassBossLastRecordRsp,
    isKnown ? { result: Succeed, FightDatas: [...clearRecords.of(passID)] } : { result: Failed },
  );
});
