export interface NoticeEntry {
  title: string;
  /** The lines; one that begins with "http" is the address of a picture. */
  content: string[];
  /** The `ChannelType` that it is for. */
  channel?: number;
}

/** What the tabs of the notice board show. */
export interface NoticeData {
  LeftNotice: NoticeEntry | null;
  MiddleNotice: NoticeEntry | null;
  RightNotice: NoticeEntry | null;
}

/** Takes the entry out of a notice file that is for a channel. A file may hold a single one for all. */
export function readNotice(text: string, channel: number): NoticeEntry | null {
  try {
    const file: { MiddleNotice?: unknown } | null = JSON.parse(text);
    const notices = file?.MiddleNotice;
    if (!Array.isArray(notices)) return isEntry(notices) ? notices : null;
    return notices.filter(isEntry).find((entry) => entry.channel === channel) ?? null;
  } catch {
    return null;
  }
}

const isEntry = (value: unknown): value is NoticeEntry =>
  typeof value === "object" &&
  value !== null &&
  "title" in value &&
  typeof value.title === "string" &&
  "content" in value &&
  Array.isArray(value.content) &&
  value.content.every((line) => typeof line === "string");
