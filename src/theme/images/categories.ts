import type { ImageSourcePropType } from "react-native";
import { categoryPictures } from "src/branding";
import { Icons } from "../icons";

/** The picture of each category by the category's slug. */
export const CategoryImageMapping: Readonly<Record<string, ImageSourcePropType>> = {
  [Icons.ANIMALS]: categoryPictures.Animals,
  [Icons.PETS]: categoryPictures.Pets,
  [Icons.BIKES]: categoryPictures.Bikes,
  [Icons.SPORTING_GOODS_BIKES]: categoryPictures.SportingGoodBikes,
  [Icons.SPORT_EQUIPMENT]: categoryPictures.SportEquipment,
  [Icons.BOOKS]: categoryPictures.Books,
  [Icons.HOBBIES]: categoryPictures.Hobbies,
  [Icons.BUSINESS]: categoryPictures.BusinessIndustrialAgriculture,
  [Icons.BUSINESS_INDUSTRIAL]: categoryPictures.BusinessIndustrial,
  [Icons.ELECTRONICS]: categoryPictures.ElectronicsHomeAppliances,
  [Icons.FASHION]: categoryPictures.Fashion,
  [Icons.FURNITURE]: categoryPictures.Furniture,
  [Icons.HOME_GARDEN]: categoryPictures.HomeGarden,
  [Icons.HOME_FURNITURE_DECOR]: categoryPictures.HomeFurnitureDecor,
  [Icons.JOBS]: categoryPictures.Jobs,
  [Icons.JOBS_SERVICES]: categoryPictures.JobsServices,
  [Icons.KIDS]: categoryPictures.Kids,
  [Icons.KIDS_BABIES]: categoryPictures.KidsBabies,
  [Icons.MOBILES]: categoryPictures.Mobiles,
  [Icons.MOBILE_PHONES]: categoryPictures.MobilePhones,
  [Icons.MOBILE_PHONES_ACCESSORIES]: categoryPictures.MobilePhoneAccessories,
  [Icons.PROPERTIES]: categoryPictures.Property,
  [Icons.PROPERTY_FOR_RENT]: categoryPictures.PropertyForRent,
  [Icons.PROPERTY_FOR_SALE]: categoryPictures.PropertyForSale,
  [Icons.SERVICES]: categoryPictures.Services,
  [Icons.VEHICLES]: categoryPictures.Vehicles,
  [Icons.MOTORS_VERTICAL]: categoryPictures.Vehicles,
  [Icons.PROPERTIES_VERTICALS]: categoryPictures.Property,
};
