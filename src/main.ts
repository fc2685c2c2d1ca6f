import { startView } from "@/engine/view";
import { startClient } from "./start";

await startView();
await startClient();
