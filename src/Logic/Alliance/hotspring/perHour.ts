/*
 * Works out what a pool yields, per interval from the table and per hour for its label.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const HOUR = 3600;

/** What a pool brings for each whole interval. */
export function perInterval(pool: proto.AllianceHotspringType): number {
  const { AllianceNormalHotspringExpEveryInterval, AllianceSpeicalHotspringExpEveryInterval } =
    tab.Data.GetKeyValue_ConfigTable();
  return pool === proto.AllianceHotspringType.NormalAllianceHotspring
    ? AllianceNormalHotspringExpEveryInterval
    : AllianceSpeicalHotspringExpEveryInterval;
}

/**
 * The interval is in seconds: 5 for each 60 seconds gives 5 * 3600 / 60 = 300. The result isn't
 * rounded.
 */
export const perHour = (pool: proto.AllianceHotspringType): number =>
  (perInterval(pool) * HOUR) /
  tab.Data.GetKeyValue_ConfigTable().AllianceSpeicalHotspringExpInterval;
