import { packagedPicture } from "../packagedPicture";
import checkmark from "./checkmark.png";
import cricketBackground from "./cricket-background.png";
import cricketLogo from "./cricket-logo.png";
import agencyAvatar from "./defaultAgencyAvatar.png";
import initialLocation from "./initial-location-map.png";
import jobsNoImage from "./jobs-no-image.png";
import jobsNoImageDark from "./jobs-no-image_dark.png";
import notificationsLogo from "./kivoNotificationLogo.png";
import noImage from "./no-image.png";
import noImageDark from "./no-image_dark.png";
import packagesExample from "./packagesExample.gif";
import priceTag from "./priceTag.png";
import realSyndicateLebanon from "./realSyndicateLebanon.png";
import realSyndicateLebanonDark from "./realSyndicateLebanon_dark.png";
import selfieExample from "./selfie-example.png";
import servicesNoImage from "./services-no-image.png";
import servicesNoImageDark from "./services-no-image_dark.png";

export const pictures = {
  agencyAvatar: packagedPicture(agencyAvatar),
  checkmark: packagedPicture(checkmark),
  cricketBackground: packagedPicture(cricketBackground),
  cricketLogo: packagedPicture(cricketLogo),
  initialLocation: packagedPicture(initialLocation),
  jobsNoImage: packagedPicture(jobsNoImage),
  jobsNoImageDark: packagedPicture(jobsNoImageDark),
  noImage: packagedPicture(noImage),
  noImageDark: packagedPicture(noImageDark),
  notificationsLogo: packagedPicture(notificationsLogo),
  packagesExample: packagedPicture(packagesExample),
  priceTag: packagedPicture(priceTag),
  realSyndicateLebanon: packagedPicture(realSyndicateLebanon),
  realSyndicateLebanonDark: packagedPicture(realSyndicateLebanonDark),
  selfieExample: packagedPicture(selfieExample),
  servicesNoImage: packagedPicture(servicesNoImage),
  servicesNoImageDark: packagedPicture(servicesNoImageDark),
} as const;
