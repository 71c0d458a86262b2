export interface ImageViewerOptions {
  imageUrls?: readonly string[];
  /** The picture shown first. */
  index?: number;
  backgroundColor?: string;
}

/** Shows pictures over the whole window. */
export function openImageViewer(_: ImageViewerOptions) {}
