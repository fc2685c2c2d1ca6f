import { after, whenDrawn } from "@/engine";
import { startView } from "@/engine/view";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { LoadTable } from "@/Table/table";
import { prepareClient } from "../start";
import { sampleNames, showSample } from "./samples";

/* The developers' page: shows any screen by itself, with sample data. */

const chosen = () => decodeURIComponent(location.hash.slice(1));

async function listSamples(): Promise<void> {
  const menu = document.querySelector("nav");
  for (const name of await sampleNames()) {
    const link = document.createElement("a");
    link.href = `#${encodeURIComponent(name)}`;
    link.textContent = name;
    menu?.append(link);
  }
}

async function show(): Promise<void> {
  for (const link of document.querySelectorAll("nav a")) {
    link.classList.toggle("chosen", link.textContent === chosen());
  }
  const name = chosen();
  if (!name) return;
  try {
    await showSample(name);
  } finally {
    // Whoever photographs the page waits for this: until then things open and are drawn.
    await new Promise<void>((resolve) => after(0.5, resolve));
    // Nobody sends a fight its board here.
    if (FightInstance) {
      FightInstance.stopWaitingForBoard();
      FightInstance.RequestSnapshot = () => {};
    }
    await whenDrawn();
    document.body.dataset.shown = name;
  }
}

async function start(): Promise<void> {
  await startView();
  await prepareClient();
  await LoadTable();
  await listSamples();
  addEventListener("hashchange", show);
  await show();
}

start();
