/*
 * Gathers the paths of all pictures, skeletons and prefabs that a fight needs, sorted by kind, and
 * loads them together. The adders follow table rows from card to skill to buff and effect until
 * they reach a path, and `addToResMap` is where each path is stored. Adders that share a map share
 * its paths, so what one has added counts as 0 for the next. The sum of their answers is the total
 * by which `loadByResMap` measures progress, and the map has to be full before loading begins.
 */
import { type Asset, Picture, Prefab, SkeletonData } from "@/engine";
import type { AssetType } from "@/engine/resource/resources";
import { LoadResAsync } from "@/Logic/Utils/GameUtils";
import type { ScreenPath } from "@/Logic/Utils/GameUtils/popups";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import * as Config from "./Config.rules";

/* What a fight needs, loaded before it opens. Each adder answers how many paths were new. */

export enum ResKind {
  SpriteFrame = 0,
  Spine = 1,
  Prefab = 2,
}

/** Paths by what lies there. */
export type ResMap = tab.Dictionary<ResKind, string[]>;

export const getResMap = (): ResMap => new tab.Dictionary<ResKind, string[]>();

export function addToResMap(
  map: ResMap,
  paths: string | readonly (string | undefined)[],
  kind: ResKind,
): number {
  // The first path of a kind finds no list yet and starts with an empty one.
  const known = map.getValue(kind) ?? [];
  const wanted = typeof paths === "string" ? [paths] : paths;
  // The set drops repeats within this call, the filter drops empty paths and those stored before.
  // With "a" known, "a", "b", "b" and undefined leave just "b", and the answer is 1.
  const fresh = [...new Set(wanted)].filter((path) => path && !known.includes(path)) as string[];
  map.setValue(kind, [...known, ...fresh]);
  return fresh.length;
}

const sum = (counts: readonly number[]): number => counts.reduce((all, count) => all + count, 0);

/**
 * An unknown id gives undefined, which `addToResMap` drops, so callers needn't check.
 */
const spineUrl = (id: number): string | undefined => tab.Data.SpineTableByID.getValue(id)?.Url;

export function addEffectToResMap(effectId: number, map: ResMap): number {
  const effect = tab.Data.EffectTableByID.getValue(effectId);
  // An id without a row adds nothing, so ids from other tables can be passed on unchecked.
  if (!effect) return 0;
  const { Type, Url, SpineID } = effect;
  const { EffectType } = tab;
  if (Type === EffectType.EffectType_SpriteFrame) return addToResMap(map, Url, ResKind.SpriteFrame);
  if (Type === EffectType.EffectType_AnimationClip) return addToResMap(map, Url, ResKind.Prefab);
  // Every type other than the two above counts as a skeleton, whose path comes from the spine
  // table and not from the effect's own `Url`.
  return addToResMap(map, [spineUrl(SpineID)], ResKind.Spine);
}

export function addBuffToResMap(buffId: number, map: ResMap): number {
  return addEffectToResMap(tab.Data.BuffTableByID.getValue(buffId)?.EffectID ?? 0, map);
}

export function addSkillToResMap(skillId: number, map: ResMap): number {
  const skill = tab.Data.SkillTableByID.getValue(skillId);
  if (!skill) return 0;
  const { BulletEffectID, HitEffectID, PrepareEffectID, PoisonExplosionID, BuffID } = skill;
  // `PoisonExplosionID` is only a switch here: any value above 0 adds the one effect named in
  // `Config`, whatever the value is.
  const explosion = PoisonExplosionID > 0 ? Config.PoisonExplosionEid : 0;
  const effects = [BulletEffectID, HitEffectID, PrepareEffectID, explosion];
  // The effects go in before the buff. If the buff leads to a path that one of them has added, it
  // counts 0, so the sum stays the number of new paths.
  return sum(effects.map((id) => addEffectToResMap(id, map))) + addBuffToResMap(BuffID, map);
}

export function addTowerResMap(
  deck: readonly Pick<proto.FightCardData, "staticId">[],
  map: ResMap,
): number {
  return sum(deck.map(({ staticId }) => addCard(staticId, map)));
}

function addCard(id: number, map: ResMap): number {
  const card = tab.Data.CardTableByID.getValue(id);
  if (!card) return 0;
  const skills = [
    card.AttackSkill,
    card.BuffSkill,
    card.PvpCompoundSkill,
    card.CooperationSkill,
    card.CopySkill,
    card.ProduceSkill,
    card.ResonanceSkill,
    card.Skill10Star,
    card.SkillXStar,
  ];
  // Each term changes the map as well as counting, so none may be skipped. The icon comes from the
  // item table, under the same id as the card.
  return (
    addToResMap(map, [spineUrl(card.SpineID)], ResKind.Spine) +
    addToResMap(map, [tab.Data.ItemTableByID.getValue(id)?.Icon], ResKind.SpriteFrame) +
    sum(skills.map((skill) => addSkillToResMap(skill, map))) +
    addEffectToResMap(card.AppearEffect, map) +
    addEffectToResMap(card.PermanentEffect, map)
  );
}

export function addLordSkillToResMap(
  lord: Pick<proto.FightCardData, "staticId"> | null | undefined,
  map: ResMap,
): number {
  // The table is keyed by the lord, not by the skill. A missing lord is looked up as 0, and
  // without a row there is no portrait to add.
  const skill = tab.Data.LordSkillTableByLordID.getValue(lord?.staticId ?? 0);
  return addToResMap(map, [skill?.TipPortrait], ResKind.SpriteFrame);
}

/** Two players, each with a half of the board to defend. */
export function isPvp(type: proto.FightType | null): boolean {
  const { FightType } = proto;
  // The wider element type lets `includes` take null, which isn't in the list and so answers
  // false.
  const kinds: (proto.FightType | null)[] = [
    FightType.PvP,
    FightType.FriendPvp,
    FightType.RookiePvP,
    FightType.WorldChannelPvP,
    FightType.AlliancePvP,
    FightType.ArenaContest,
    FightType.Training,
    FightType.PeakMatch,
    FightType.MultiplePvp,
  ];
  return kinds.includes(type);
}

export function addPetSkillToResMap(
  type: proto.FightType | null,
  pet: proto.FightPetData | null | undefined,
  map: ResMap,
): number {
  const row = tab.Data.PetTableByID.getValue(pet?.staticId ?? 0);
  // A pet without any `PetSpineID` adds nothing, even if it has skeletons for its skill. Those of
  // `PetSpineID` themselves aren't added here.
  if (!row || row.PetSpineID.length === 0) return 0;
  // The first skeleton is for fights between two players, the second for all others; a missing
  // entry becomes id 0.
  const spine = row.SkillSpineID[isPvp(type) ? 0 : 1] ?? 0;
  return addToResMap(map, [spineUrl(spine)], ResKind.Spine);
}

export function addBattleMapToResMap(mapId: number, isBottom: boolean, map: ResMap): number {
  // The map that the config names as the initial one adds nothing, for either half.
  if (mapId === tab.Data.GetKeyValue_ConfigTable().InitBattleMap) return 0;
  const row = tab.Data.BattleMapTableByID.getValue(mapId);
  const path = isBottom ? row?.BottomMapPath : row?.TopMapPath;
  // Only the half that was asked for is added; an unknown map has no path and counts 0.
  return addToResMap(map, [path], ResKind.SpriteFrame);
}

/** Fights also end, and are given up, while the line is cut: then these couldn't be loaded any more. */
const popups: readonly ScreenPath[] = [
  "prefab/Surrender",
  "prefab/SurrenderPve",
  "prefab/DSTAfterDead",
  "prefab/NewFightEnd",
  "prefab/NewFightEndAfterGuide",
  "prefab/PvEFightEnd",
  "prefab/PvEFightEndFail",
  "prefab/PvEBossFightEnd",
  "prefab/WorldBossFightEnd",
  "prefab/ChapterFightEndWin",
  "prefab/ChapterFightEndFail",
];

/** What every fight needs, whoever fights. */
export function addFightBaseData(map: ResMap): number {
  const enemies = tab.Data.EnemyTable ?? [];
  const effects = [
    Config.FightDropMoneyEffectID,
    Config.FightBeginEffectID,
    Config.FightPlayerInfoEffectID,
    Config.FightStrengthEid,
    Config.FightEnemyDisappearEid,
    Config.FightEnemyFlyToBossEid,
    Config.BossChangeCardEid,
    Config.BossChangeWoodEid,
    Config.EnemyBornRed,
    Config.EnemyBornBlue,
    Config.AddCompoundOneEid,
    Config.AddCompoundTwoEid,
    Config.FightDropGoldEid,
    Config.LockOnEid,
  ];
  // Three skills for each enemy, many of which may repeat; `addToResMap` sorts that out once they
  // have become paths.
  const skills = enemies.flatMap((row) => [row.SkillID, row.DeadSkillID, row.CriticalSkillID]);
  const spines = [...enemies.map(({ SpineID }) => SpineID), Config.FightBuildEffectID];
  const pictures = enemies.flatMap(({ Portrait, Icon }) => [Portrait, Icon]);
  return (
    addToResMap(map, spines.map(spineUrl), ResKind.Spine) +
    addToResMap(
      map,
      enemies.map(({ FrameAnim }) => FrameAnim),
      ResKind.Prefab,
    ) +
    addToResMap(map, pictures, ResKind.SpriteFrame) +
    addToResMap(map, popups, ResKind.Prefab) +
    sum(skills.map((id) => addSkillToResMap(id, map))) +
    sum(effects.map((id) => addEffectToResMap(id, map)))
  );
}

export function addRookiePvpDeck(map: ResMap): number {
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  // The deck is typed by `staticId` alone, so bare ids need no more than this wrapping.
  return addTowerResMap(
    InitialCards.map((staticId) => ({ staticId })),
    map,
  );
}

/**
 * The record must name every `ResKind`, so a new kind doesn't compile until its asset type is
 * given here.
 */
const types: Readonly<Record<ResKind, AssetType<Asset>>> = {
  [ResKind.SpriteFrame]: Picture,
  [ResKind.Spine]: SkeletonData,
  [ResKind.Prefab]: Prefab,
};

/** Loads everything at once; what can't be had is left out. `progress` gets the share that is done. */
export async function loadByResMap(
  map: ResMap,
  total: number,
  progress?: (share: number) => void,
): Promise<void> {
  // `total` must be the sum of what the adders answered for this map. With 4 paths, `progress`
  // gets 0.25, 0.5, 0.75 and 1.
  let done = 0;
  const loads = map.keys().flatMap((kind) =>
    (map.getValue(kind) ?? []).map(async (path) => {
      await LoadResAsync(path, types[kind]);
      // Counted after the wait, so the share rises in the order in which loads finish, not in that
      // of the paths.
      done++;
      progress?.(done / total);
    }),
  );
  await Promise.all(loads);
}

export async function loadFightBaseData(): Promise<void> {
  const map = getResMap();
  // Arguments are worked out before the call, so `addFightBaseData` has filled the map by the time
  // `loadByResMap` reads it.
  await loadByResMap(map, addFightBaseData(map));
}
