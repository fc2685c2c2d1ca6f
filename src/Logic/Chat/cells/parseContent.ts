/** What a message holds as JSON. Null for anything else. */
export function parseContent<T extends object>(content: string): T | null {
  try {
    const value: unknown = JSON.parse(content);
    return typeof value === "object" ? (value as T | null) : null;
  } catch {
    return null;
  }
}
