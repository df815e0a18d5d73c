/*
 * Maps category slugs to pictures by laying the edition's own files over the shared mapping. The
 * edition's entries are spread last, so they replace a shared picture under the same slug, and
 * slugs without an entry here keep the shared one. The map is built once, when the module loads.
 */
import type { ImageSourcePropType } from "react-native";
import { packagedPicture } from "src/branding";
import { Icons, CategoryImageMapping as sharedCategoryImages } from "src/theme";
import booksSportsHobbies from "./images/categories/books-sports-hobbies.png";
import businessIndustrial from "./images/categories/business-industrial.png";
import electronics from "./images/categories/electronics.png";
import fashionBeauty from "./images/categories/fashion-beauty.png";
import furniture from "./images/categories/furniture.png";
import hobbies from "./images/categories/hobbies.png";
import jobs from "./images/categories/jobs.png";
import kidsBabies from "./images/categories/kids-babies.png";
import mobiles from "./images/categories/mobiles.png";
import pets from "./images/categories/pets.png";
import properties from "./images/categories/properties.png";
import services from "./images/categories/services.png";
import vehicles from "./images/categories/vehicles.png";
import grid from "./images/grid.png";

/**
 * The values of Icons serve as slugs here, so a picture is found only if the two agree. Several
 * slugs may share a file, as the three with booksSportsHobbies do. Nothing leads from one slug to
 * a related one: JOBS and JOBS_SERVICES each need their own entry.
 */
const editionPictures = {
  [Icons.PETS]: pets,
  [Icons.SPORTING_GOODS_BIKES]: booksSportsHobbies,
  [Icons.SPORT_EQUIPMENT]: booksSportsHobbies,
  [Icons.BOOKS]: booksSportsHobbies,
  [Icons.HOBBIES]: hobbies,
  [Icons.BUSINESS]: businessIndustrial,
  [Icons.BUSINESS_INDUSTRIAL]: businessIndustrial,
  [Icons.ELECTRONICS]: electronics,
  [Icons.FASHION]: fashionBeauty,
  [Icons.HOME_GARDEN]: furniture,
  [Icons.HOME_FURNITURE_DECOR]: furniture,
  [Icons.JOBS]: jobs,
  [Icons.JOBS_SERVICES]: jobs,
  [Icons.KIDS]: kidsBabies,
  [Icons.KIDS_BABIES]: kidsBabies,
  [Icons.MOBILE_PHONES]: mobiles,
  [Icons.MOBILE_PHONES_ACCESSORIES]: mobiles,
  [Icons.PROPERTIES]: properties,
  [Icons.SERVICES]: services,
  [Icons.VEHICLES]: vehicles,
  [Icons.SEE_ALL_CATEGORIES]: grid,
};

/** The picture of each category by the category's slug. */
export const CategoryImageMapping: Readonly<Record<string, ImageSourcePropType>> = {
  ...sharedCategoryImages,
  ...Object.fromEntries(Object.entries(editionPictures).map(([slug, file]) => [slug, packagedPicture(file)])),
};
