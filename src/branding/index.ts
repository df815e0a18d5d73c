export * as animations from "./animations";
export { pictures } from "./images";
export { packagedPicture } from "./packagedPicture";
