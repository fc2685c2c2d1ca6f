import { tab } from "@/Table/table_gen";
import { isOpen } from "./gates";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

const { OpenFunctionName_ChapterPass } = tab.OpenFunctionName;

const kept = keep<{ passesWon: number[] }>({ passesWon: [] });

export const passesWonBy = (player: Player): readonly number[] => kept(player).passesWon;

/** False when it was won before. */
export function markWon(player: Player, pass: number): boolean {
  const { passesWon } = kept(player);
  if (passesWon.includes(pass)) return false;
  passesWon.push(pass);
  return true;
}

/** A new season takes the cups, not the chapters: whoever has won there can go back. */
export const chaptersOpenTo = (player: Player): number[] =>
  tab.Data.ChapterTable.filter(({ ChapterPassSet }) =>
    ChapterPassSet.some((pass) => passesWonBy(player).includes(pass)),
  ).map(({ ChapterID }) => ChapterID);

/** The pass before has to be won, and for the first one the chapter before. */
export function mayPlay(player: Player, pass: number): boolean {
  const chapter = tab.Data.ChapterTable.find(({ ChapterPassSet }) => ChapterPassSet.includes(pass));
  if (!chapter || !isOpen(player, OpenFunctionName_ChapterPass)) return false;
  const won = passesWonBy(player);
  const before = chapter.ChapterPassSet[chapter.ChapterPassSet.indexOf(pass) - 1];
  if (before !== undefined) return won.includes(before);
  const previous = tab.Data.ChapterTableByChapterID.getValue(chapter.BeforeID);
  return (
    chaptersOpenTo(player).includes(chapter.ChapterID) ||
    (player.role.rankData.score >= chapter.RankScore &&
      (previous?.ChapterPassSet ?? []).every((one) => won.includes(one)))
  );
}
