export { CreatePasswordFields } from "./fields";
export { ChangePasswordForm, CreatePasswordForm } from "./forms";
