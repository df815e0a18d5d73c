export interface ImageResizer {
  /** Fits the picture into the box as a JPEG and answers the new "file://" address. */
  resize(address: string, width: number, height: number, quality: number): Promise<string>;
}
