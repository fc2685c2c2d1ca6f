/** How to read a file that belongs to the client: over HTTP in a browser, from disk under Node. */
type FileReader = (url: string) => Promise<string>;

let reader: FileReader = () => Promise.reject(new Error("No way to read files"));

export function useFileReader(other: FileReader): void {
  reader = other;
}

/** The text of a file. */
export const readFile: FileReader = (url) => reader(url);
