import { _ } from "src/core";
import type { FieldRules } from "../types";

const MINIMUM_LENGTH = 8;
const PASSWORD = /^(?=.*[A-Za-z])(?=.*?(?:[^\w\s]|[_]))(?=.*\d).{8,}$/;

interface PasswordOptions {
  withMinLength?: boolean;
  withPatternValidation?: boolean;
  /** What was typed into the field that this one repeats. */
  confirmed?: { value: unknown };
  /** What was typed into the field for the password in use. */
  current?: { value: unknown };
}

export const passwordRules = ({
  withMinLength,
  withPatternValidation,
  confirmed,
  current,
}: PasswordOptions): FieldRules => ({
  required: _("Field should not be empty"),
  ...(withMinLength && {
    minLength: {
      value: MINIMUM_LENGTH,
      message: _("Password is too short. It should be at least 8 characters long"),
    },
  }),
  ...(withPatternValidation && {
    pattern: {
      value: PASSWORD,
      message: _("Password must include at least 1 number, 1 special character, 1 letter"),
    },
  }),
  validate: {
    ...(confirmed && {
      confirmation: (value: unknown) => value === confirmed.value || _("Password does not match"),
    }),
    ...(current && {
      oldPassword: (value: unknown) =>
        value !== current.value || _("The new password should be different than the existing one"),
    }),
  },
});
