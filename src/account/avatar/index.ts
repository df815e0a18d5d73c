export {
  type UserAvatarDescription,
  useLoggedOutUserAvatar,
  useMyProfileAvatar,
  useUserAvatar,
} from "./hooks";
export { UserAvatar, type UserAvatarProps } from "./UserAvatar";
