/*
 * Opens the popup that the chapter's row names and fills it. For an unknown chapter, or without a
 * popup, nothing is shown.
 */
import { showPopLayerV2 } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { Chapter_x_Map } from "./Chapter_x_Map";

/** It fills the screen at once. */
export async function openChapterMap(chapterId: number): Promise<void> {
  const chapter = tab.Data.ChapterTableByChapterID.getValue(chapterId);
  if (!chapter) return;
  const map = await showPopLayerV2(chapter.ChapterMapPrefabUrl, Chapter_x_Map, false);
  map?.setView(chapterId);
}
