export { BasicInformationEditSection } from "./BasicInformationEditSection";
export { ContactInformationEditSection } from "./ContactInformationEditSection";
export { EditableUserAvatar } from "./EditableUserAvatar";
export { EditProfileHeader } from "./EditProfileHeader";
export { EditProfileSection } from "./EditProfileSection";
export * from "./gender";
export { useEditProfileForm } from "./useEditProfileForm";
export { useSubmitChangedProfileValues } from "./useSubmitChangedProfileValues";
export * from "./values";
