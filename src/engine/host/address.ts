let staticHost = "";

/** Where addresses that begin with "/" lead: "https://host". In a browser the page's own origin. */
export function useStaticHost(origin: string): void {
  staticHost = origin;
}

export function fullAddress(address: string): string {
  return address.startsWith("/") ? staticHost + address : address;
}
