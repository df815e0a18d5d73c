export { Banner, type BannerProps, type BannerStatus, BannersGroup } from "./Banner";
export {
  AnimatedScreenHeader,
  type AnimatedScreenHeaderProps,
  CenteredScreenHeader,
  HeaderMenuButton,
} from "./headers";
