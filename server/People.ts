import { proto } from "@/Protocol/client_protocol";
import { farmOf, pickableFrom } from "./farm/Farm";
import { medalsOf } from "./players/medals";
import type { Player } from "./players/Player";
import { cupsOfRobot, ROBOT_PREFIX, type Robot, robotOf } from "./robots";

/** What others see of somebody. */
interface Person {
  readonly summary: proto.RankingBaseRoleData;
  readonly cups: number;
  /** The most ever: a lost fight or a new season takes none of them. */
  readonly bestCups: number;
  readonly level: number;
  readonly lastLogin: number;
  /** What their alliance sees of a day. */
  readonly medals: ReturnType<typeof medalsOf>["lastDay"];
  /** When visitors find something at a player's farm. */
  readonly spritesFrom: number;
}

/** Everybody there is, also the players who haven't come since the server's start. */
export class People {
  private readonly byId = new Map<string, Person>();
  private readonly ids = new Map<string, string>();

  constructor(robots: readonly Robot[]) {
    for (const robot of robots) this.byId.set(robot.id, personOf(robot));
  }

  /** Whenever something may have changed. */
  update(player: Player): void {
    const { role, data } = player;
    const known = this.byId.get(role.id);
    const { roleName } = known?.summary ?? {};
    if (roleName !== undefined && roleName !== role.name) this.ids.delete(roleName);
    this.ids.set(role.name, role.id);
    this.byId.set(role.id, {
      summary: new proto.RankingBaseRoleData({
        roleUUID: role.id,
        roleName: role.name,
        titleID: role.titleID,
        headID: role.indexCard,
        avatarFrame: role.avatarFrame,
        allianceIconIdx: role.allianceData?.allianceIcon ?? 0,
        allianceName: role.allianceData?.allianceName ?? "",
      }),
      cups: role.rankData.score,
      bestCups: role.rankData.historyMaxScore,
      level: role.level,
      lastLogin: data.lastLogin,
      medals: { ...medalsOf(player).lastDay },
      spritesFrom: pickableFrom(farmOf(player)),
    });
  }

  find(id: string): Person | null {
    const known = this.byId.get(id);
    const robot = known ? null : robotOf(id);
    return known ?? (robot && personOf(robot));
  }

  /** Also of many at once: no robot is made for it. */
  cupsOf(id: string): number {
    return this.byId.get(id)?.cups ?? cupsOfRobot(id);
  }

  /** Whose name it is, if anybody's. */
  idOf(name: string): string | null {
    const number = name.startsWith(ROBOT_PREFIX) ? /\d+$/.exec(name)?.[0] : undefined;
    const robot = number ? robotOf(`r${number}`) : null;
    return robot?.name === name ? robot.id : (this.ids.get(name) ?? null);
  }
}

const personOf = ({ id, name, title, headId, frame, cups, level, alliance }: Robot): Person => ({
  summary: new proto.RankingBaseRoleData({
    roleUUID: id,
    roleName: name,
    titleID: title,
    headID: headId,
    avatarFrame: frame,
    allianceIconIdx: alliance.icon,
    allianceName: alliance.name,
  }),
  cups,
  bestCups: cups,
  level,
  lastLogin: 0,
  medals: { day: 0, amount: 0 },
  spritesFrom: Number.POSITIVE_INFINITY,
});
