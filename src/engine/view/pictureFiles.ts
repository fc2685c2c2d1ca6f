import { Picture } from "../resource/Picture";

const images = new WeakMap<Picture, HTMLImageElement>();

/** The image of a picture that was opened from a file. */
export function imageOf(picture: Picture): HTMLImageElement | undefined {
  return images.get(picture);
}

/** Fetches and measures a picture file, of this site or any other that allows it. */
export async function openPictureFile(url: string): Promise<Picture> {
  const image = new Image();
  image.crossOrigin = "anonymous";
  image.src = url;
  await image.decode().catch(() => {});
  if (image.naturalWidth === 0) throw new Error(`No picture could be read from ${url}`);
  const picture = new Picture({
    width: image.naturalWidth,
    height: image.naturalHeight,
    source: url,
  });
  images.set(picture, image);
  return picture;
}
