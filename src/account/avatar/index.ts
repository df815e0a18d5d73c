export {
  type UserAvatarDescription,
  useLoggedOutUserAvatar,
  useMyProfileAvatar,
  useUserAvatar,
} from "./hooks";
export { UserAvatar } from "./UserAvatar";
