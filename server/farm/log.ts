/*
 * Keeps two short logs with each owner, one of visits and one of what visitors did, and turns them
 * into records for the client. A deed also reaches the owner as a push, unless it is older than
 * the last login.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { baseInfoOf } from "../players/friends";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { now } from "../time";
import type { World } from "../World";
import { farmOf, letIn } from "./Farm";

const { PickUp, SpeedUp } = proto.FarmRecodInfo.RecodState;
const Notice = proto.Msg_PushFarmStatusNotify.NotifyState;

interface Visit {
  readonly id: string;
  readonly time: number;
}

/** Either sprites were picked up, or the egg in a nest was flipped, which saves so many seconds. */
export interface Change {
  readonly sprites?: number;
  readonly nest?: number;
  readonly seconds?: number;
}

type Deed = Visit & Change;

/** Visits and deeds that can be read. */
const MOST = 50;

const kept = keep<{ farmVisits: Visit[]; farmDeeds: Deed[] }>({ farmVisits: [], farmDeeds: [] });

export function noteVisit(owner: Player, id: string, time = now()): void {
  // Whom letIn turns away leaves no entry. The time can be given, so a visit may be noted after
  // the fact.
  if (!letIn(farmOf(owner), id, time)) return;
  const log = kept(owner);
  // Newest last: the 51st visit pushes out the first.
  log.farmVisits = [...log.farmVisits, { id, time }].slice(-MOST);
}

/** Who is away reads of it later. */
export function noteDeed(owner: Player, name: string, deed: Deed): void {
  const log = kept(owner);
  log.farmDeeds = [...log.farmDeeds, deed].slice(-MOST);
  if (deed.time < owner.data.lastLogin) return;
  // A deed without a nest gets slot 0, which is no nest; nest 1 becomes slot 2.
  const { sprites = 0, nest = -1, seconds = 0 } = deed;
  owner.send(Ptl.PushFarmStatusNotify, {
    state: sprites > 0 ? Notice.PickUp : Notice.SpeedUp,
    targetName: name,
    pickUpAmount: sprites,
    farmSlotID: nest + 1,
    speedUpTime: seconds,
  });
}

export const visitsTo = (owner: Player, world: World): proto.FarmVisitRecordInfoData[] =>
  kept(owner).farmVisits.map(
    ({ id, time }) =>
      new proto.FarmVisitRecordInfoData({ baseInfo: baseInfoOf(world, id), opTime: time }),
  );

/**
 * Name and alliance are looked up on reading, so an old deed shows them as they are now.
 */
export const deedsAt = (owner: Player, { boards }: World): proto.FarmRecodInfo[] =>
  kept(owner).farmDeeds.map(({ id, time, sprites = 0, nest = -1, seconds = 0 }) => {
    const { roleName, allianceName } = boards.summaryOf(id);
    return new proto.FarmRecodInfo({
      state: sprites > 0 ? PickUp : SpeedUp,
      targetRoleID: id,
      targetName: roleName,
      targetAllianceName: allianceName,
      pickUpAmount: sprites,
      farmSlotID: nest + 1,
      speedUpTime: seconds,
      opTime: time,
    });
  });
