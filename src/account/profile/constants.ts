export const EditProfileActions = {
  SUBMIT_PROFILE: "EDIT_PROFILE/SUBMIT",
  VERIFY_DONE: "EDIT_PROFILE/VERIFY_DONE",
  TAKE_PHOTO: "EDIT_PROFILE/TAKE_PHOTO",
  CHOOSE_PHOTO_FROM_GALLERY: "EDIT_PROFILE/CHOOSE_PHOTO_FROM_GALLERY",
  REMOVE_PHOTO: "EDIT_PROFILE/REMOVE_PHOTO",
} as const;
export type EditProfileActions = (typeof EditProfileActions)[keyof typeof EditProfileActions];
