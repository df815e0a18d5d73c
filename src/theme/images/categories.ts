import type { ImageSourcePropType } from "react-native";
import * as pictures from "src/branding/images/categories";
import { Icons } from "../icons";

/** The picture of each category by the category's slug. */
export const CategoryImageMapping: Readonly<Record<string, ImageSourcePropType>> = {
  [Icons.ANIMALS]: pictures.Animals,
  [Icons.PETS]: pictures.Pets,
  [Icons.BIKES]: pictures.Bikes,
  [Icons.SPORTING_GOODS_BIKES]: pictures.SportingGoodBikes,
  [Icons.SPORT_EQUIPMENT]: pictures.SportEquipment,
  [Icons.BOOKS]: pictures.Books,
  [Icons.HOBBIES]: pictures.Hobbies,
  [Icons.BUSINESS]: pictures.BusinessIndustrialAgriculture,
  [Icons.BUSINESS_INDUSTRIAL]: pictures.BusinessIndustrial,
  [Icons.ELECTRONICS]: pictures.ElectronicsHomeAppliances,
  [Icons.FASHION]: pictures.Fashion,
  [Icons.FURNITURE]: pictures.Furniture,
  [Icons.HOME_GARDEN]: pictures.HomeGarden,
  [Icons.HOME_FURNITURE_DECOR]: pictures.HomeFurnitureDecor,
  [Icons.JOBS]: pictures.Jobs,
  [Icons.JOBS_SERVICES]: pictures.JobsServices,
  [Icons.KIDS]: pictures.Kids,
  [Icons.KIDS_BABIES]: pictures.KidsBabies,
  [Icons.MOBILES]: pictures.Mobiles,
  [Icons.MOBILE_PHONES]: pictures.MobilePhones,
  [Icons.MOBILE_PHONES_ACCESSORIES]: pictures.MobilePhoneAccessories,
  [Icons.PROPERTIES]: pictures.Property,
  [Icons.PROPERTY_FOR_RENT]: pictures.PropertyForRent,
  [Icons.PROPERTY_FOR_SALE]: pictures.PropertyForSale,
  [Icons.SERVICES]: pictures.Services,
  [Icons.VEHICLES]: pictures.Vehicles,
  [Icons.MOTORS_VERTICAL]: pictures.Vehicles,
  [Icons.PROPERTIES_VERTICALS]: pictures.Property,
};
