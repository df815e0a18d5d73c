import type { ComponentType } from "react";
import { useDispatch } from "react-redux";
import { useTheme } from "src/kit";
import { Dimensions, type ThemeToken } from "src/theme";
import { BaseToast } from "./BaseToast";
import { toastService } from "./service";
import type { ToastProps, ToastType } from "./types";

interface ToastRendererProps {
  text1?: string;
  text2?: string;
  props?: ToastProps;
  isVisible: boolean;
}

const WIDTH = 340;
const FULL_WIDTH = Dimensions.screenWidth - Dimensions.contentSpacing;

interface StatusToastProps extends ToastRendererProps {
  border: ThemeToken;
  width?: number;
}

function StatusToast({ text1, text2, props, border, width = WIDTH }: StatusToastProps) {
  const theme = useTheme();
  return <BaseToast {...props} title={text1} message={text2} borderColor={theme[border]} width={width} />;
}

export const ErrorToast = (props: ToastRendererProps) => (
  <StatusToast {...props} border="color-danger-default" />
);
export const WarningToast = (props: ToastRendererProps) => (
  <StatusToast {...props} border="color-warning-default" />
);
export const InfoToast = (props: ToastRendererProps) => (
  <StatusToast {...props} border="color-info-default" />
);
export const SuccessToast = (props: ToastRendererProps) => (
  <StatusToast {...props} border="color-success-default" />
);
export const FullWidthToast = (props: ToastRendererProps) => (
  <StatusToast {...props} border="color-success-default" width={FULL_WIDTH} />
);

/** The whole card is the button; a press while the toast leaves does nothing, so its action runs once. */
export function ActionableToast({ text1, text2, props, isVisible }: ToastRendererProps) {
  const dispatch = useDispatch();
  const theme = useTheme();
  const action = props?.action;
  const press = () => {
    if (action && isVisible) {
      toastService.hide();
      dispatch(action);
    }
  };
  return (
    <BaseToast
      title={text1}
      message={text2}
      borderColor={theme["color-danger-default"]}
      width={WIDTH}
      onPress={action ? press : undefined}
    />
  );
}

export const toasts: Readonly<Record<ToastType, ComponentType<ToastRendererProps>>> = {
  error: ErrorToast,
  warning: WarningToast,
  info: InfoToast,
  success: SuccessToast,
  fullWidth: FullWidthToast,
  actionableToast: ActionableToast,
};
