/** Names of waits that their callers end themselves. */
export enum WaitingTag {
  Login = "Login",
  Snapshot = "Snapshot",
  RookieReward = "RookieReward",
  GetPveStatus = "GetPveStatus",
  ChangeTeamIndex = "ChangeTeamIndex",
  OpenBox = "OpenBox",
  GetPveBossStatus = "GetPveBossStatus",
}
