let open = (_url: string) => {};

export function useWebsites(opener: (url: string) => void): void {
  open = opener;
}

/** Leaves for a web site, in the system's browser. Other kinds of addresses are ignored. */
export function openWebsite(url: string): void {
  if (/^https?:\/\//i.test(url)) open(url);
}
