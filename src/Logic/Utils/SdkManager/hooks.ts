/* The game tells of these moments, as hosts may want to know. None does so far. */

/** After every role record. */
export function CheckClientUpdate(): void {}

export function reportTikTok(_event: number, _value = 0): void {}

type RoleReport = [
  roleID: string,
  name: string,
  level: number,
  group: string,
  server: string,
  createdUTC: number,
];

export function reportCreateRole(..._role: RoleReport): void {}

export function reportEnterGame(..._role: RoleReport): void {}

/** For the ranking of friends, which the host draws. */
export function PostSubContextMsg(_ranking = "getFriendRank"): void {}

export function PostMsg(_message: { what: string; arguments?: unknown }): void {}
