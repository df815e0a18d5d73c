export * as animations from "./animations";
export { pictures } from "./images";
export * as categoryPictures from "./images/categories";
export { packagedPicture } from "./packagedPicture";
