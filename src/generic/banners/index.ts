export { Banner, type BannerProps, type BannerStatus, BannersGroup, type BannersGroupProps } from "./Banner";
export {
  AnimatedScreenHeader,
  type AnimatedScreenHeaderProps,
  CenteredScreenHeader,
  HeaderMenuButton,
} from "./headers";
