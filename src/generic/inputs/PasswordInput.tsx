import { useCallback, useState } from "react";
import { _, addTestID } from "src/core";
import { type AccessoryProps, Icon, Touchable, useTheme } from "src/kit";
import { Icons } from "src/theme";
import { TextFormFieldInput, type TextFormFieldInputProps } from "./TextFormFieldInput";

/** A text input that hides what is typed until the eye is pressed. */
export function PasswordInput(props: TextFormFieldInputProps) {
  const theme = useTheme();
  const [isShown, setIsShown] = useState(false);
  const renderEye = useCallback(
    ({ style }: AccessoryProps) => (
      <Touchable
        {...addTestID("passwordVisibilityAction")}
        accessibilityLabel={isShown ? _("Hide password") : _("Show password")}
        hitSlop={12}
        onPress={() => setIsShown((shown) => !shown)}
      >
        <Icon
          {...addTestID("passwordVisibilityIcon")}
          name={isShown ? Icons.EYE_OFF_OUTLINE : Icons.EYE_OUTLINE}
          fill={theme["color-basic-default"]}
          style={style}
        />
      </Touchable>
    ),
    [isShown, theme],
  );
  return (
    <TextFormFieldInput
      placeholder={_("Password")}
      secureTextEntry={!isShown}
      accessoryRight={renderEye}
      {...props}
    />
  );
}
