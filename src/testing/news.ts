import { closePopups } from "./lobby";
import { run } from "./stage";

/** Closes what the lobby opens by itself, one after the other. */
export async function closeNews(): Promise<void> {
  for (let i = 0; i < 5; i++) {
    await run(2);
    closePopups();
  }
}
