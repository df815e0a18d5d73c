import type { ComponentType, ReactElement, ReactNode, Ref } from "react";
import type {
  AccessibilityProps,
  ColorValue,
  GestureResponderEvent,
  ImageSourcePropType,
  ImageStyle,
  Insets,
  TextProps as NativeTextProps,
  PressableProps,
  Role,
  StyleProp,
  TextInputProps,
  TextStyle,
  View,
  ViewProps,
  ViewStyle,
} from "react-native";

export type * from "./styleTypes";

/** What a drawing takes: `fill` paints glyphs, `color` paints what is drawn in the current colour. */
export interface DrawingProps {
  width?: number | string;
  height?: number | string;
  fill?: ColorValue;
  color?: ColorValue;
  opacity?: number;
  preserveAspectRatio?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
export type Drawing = ComponentType<DrawingProps>;
export interface IconProvider {
  render(props: DrawingProps): ReactElement;
}
export interface KitIconPack {
  readonly name: string;
  readonly icons: Readonly<Record<string, IconProvider>>;
}

export interface IconStyle extends ViewStyle {
  tintColor?: ColorValue;
  color?: ColorValue;
}
export interface IconProps extends Omit<DrawingProps, "style"> {
  name: string;
  /** Width, height, margins and tint; a tint reaches the drawing as both `fill` and `color`. */
  style?: StyleProp<IconStyle>;
}

/** What a component hands to its accessories: the size, tint and margins that it worked out for them. */
export interface AccessoryProps {
  style?: StyleProp<IconStyle>;
}
/** A render function, a component or a ready element. */
export type Accessory<Props = AccessoryProps> =
  ReactElement | ComponentType<Props> | ((props: Props) => ReactNode);

export interface LabelProps {
  id?: string;
  role?: Role;
  accessible?: boolean;
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
}
/** A text gets the component's own text style; a function receives that style; anything else is drawn as it is. */
export type Label = ReactNode | ((props: LabelProps) => ReactNode);

export type TextCategory =
  "h1" | "h2" | "h3" | "h4" | "h5" | "h6" | "s1" | "s2" | "p1" | "p2" | "c1" | "c2" | "label";
export type TextAppearance = "default" | "hint" | "alternative" | "disabled";
export type TextStatus =
  | "basic"
  | "primary"
  | "success"
  | "info"
  | "warning"
  | "danger"
  | "control"
  | "info-primary"
  | "primary-basic"
  | "info-basic";

export interface TextProps extends NativeTextProps {
  category?: TextCategory;
  appearance?: TextAppearance;
  status?: TextStatus;
  /** A screen reader says the text as soon as it comes up or changes. */
  isNews?: boolean;
  ref?: Ref<unknown>;
}

type TouchableState = { pressed: boolean; focused: boolean };
export interface TouchableProps extends Omit<PressableProps, "children" | "style" | "hitSlop"> {
  children?: ReactNode | ((state: TouchableState) => ReactNode);
  style?: StyleProp<ViewStyle> | ((state: TouchableState) => StyleProp<ViewStyle>);
  hitSlop?: Insets | number;
  /** Opacity while pressed; 1 gives no feedback. */
  activeOpacity?: number;
  /** Draws the focus within the edges, for what fills its container. */
  focusInside?: boolean;
  /** Whether the button stays pressed; absent for those that never do. */
  "aria-pressed"?: boolean;
  ref?: Ref<View>;
}

interface Pressing extends AccessibilityProps, Pick<TouchableProps, "focusInside"> {
  disabled?: boolean;
  onPress?: (event: GestureResponderEvent) => void;
  onLongPress?: (event: GestureResponderEvent) => void;
  onPressIn?: (event: GestureResponderEvent) => void;
  onPressOut?: (event: GestureResponderEvent) => void;
  hitSlop?: Insets | number;
  testID?: string;
}
interface Accessories {
  accessoryLeft?: Accessory;
  accessoryRight?: Accessory;
}

/** "tertiary" is another name of "ternary". */
export type ButtonAppearance = "filled" | "outline" | "ghost" | "ternary" | "tertiary" | "soft";
export type ButtonStatus = "basic" | "primary" | "success" | "info" | "danger" | "control";
export interface ButtonProps extends Pressing, Accessories {
  appearance?: ButtonAppearance;
  status?: ButtonStatus;
  size?: "medium" | "large";
  children?: Label;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  ref?: Ref<View>;
}

export interface AvatarProps {
  source: ImageSourcePropType;
  shape?: "round" | "rounded";
  size?: "tiny" | "medium" | "large";
  style?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
  testID?: string;
  onError?: () => void;
}

export interface LayoutProps extends ViewProps {
  level?: "1" | "2" | "3" | "4" | "5";
  ref?: Ref<View>;
}

export interface DividerProps extends ViewProps {
  appearance?: "default" | "tiny";
}

export interface ListItemProps extends Pressing, Accessories {
  appearance?: "default" | "large" | "searchBar" | "noPadding";
  title?: Label;
  description?: Label;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  onFocus?: () => void;
  onBlur?: () => void;
  ref?: Ref<View>;
}

export interface CardProps extends Pressing {
  appearance?: "default" | "recentSearch" | "packageOrder";
  status?: "basic" | "primary" | "success" | "info" | "warning" | "danger";
  header?: ReactElement | ((props: ViewProps) => ReactNode);
  footer?: ReactElement | ((props: ViewProps) => ReactNode);
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export interface ChipProps extends Pressing, Accessories {
  size?: "small" | "medium";
  status?: "basic" | "primary" | "info";
  selected?: boolean;
  children?: Label;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export interface SpinnerProps extends ViewProps {
  size?: "small" | "medium" | "large";
  status?: "basic" | "primary" | "info" | "control";
}

export interface InputHandle {
  focus(): void;
  blur(): void;
  clear(): void;
  isFocused(): boolean;
  /** Missing in browsers. */
  setSelection?(start: number, end: number): void;
}
export interface InputProps extends Omit<TextInputProps, "style">, Accessories {
  size?: "medium" | "large";
  status?: "basic" | "primary" | "danger";
  label?: Label;
  caption?: Label;
  disabled?: boolean;
  /** Styles the whole field with its label and caption. */
  style?: StyleProp<ViewStyle>;
  /** Styles the box around the text. */
  inputStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  ref?: Ref<InputHandle>;
}

export interface SelectItemProps extends Accessories {
  title?: Label;
  selected?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
export interface SelectProps extends Accessories {
  size?: "medium" | "large";
  status?: "basic" | "primary" | "danger";
  selectedIndex?: number | null;
  onSelect?: (index: number) => void;
  /** What the closed field shows; without it, the title of the selected item. */
  value?: Label;
  placeholder?: string;
  label?: Label;
  caption?: Label;
  disabled?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** `SelectItem` elements; the select sets their selected state and press. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

interface ChoiceControl extends AccessibilityProps {
  checked?: boolean;
  onChange?: (checked: boolean) => void;
  disabled?: boolean;
  children?: Label;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** -1 leaves the keyboard to the row that the control stands in. */
  tabIndex?: 0 | -1;
}
export interface CheckBoxProps extends ChoiceControl {
  size?: "medium" | "large";
  status?: "basic" | "primary" | "danger";
  indeterminate?: boolean;
}
export interface RadioProps extends ChoiceControl {
  status?: "basic" | "primary" | "danger";
}
export interface RadioGroupProps extends ViewProps {
  selectedIndex?: number;
  onChange?: (index: number) => void;
  /** `Radio` elements; the group sets their checked state and change. */
  children?: ReactNode;
}

/** Lets the switch show the touch of the row around it as its own. */
export interface ToggleHandle {
  setPressed(pressed: boolean): void;
  setFocused(focused: boolean): void;
}
export interface ToggleProps extends ChoiceControl {
  size?: "medium";
  ref?: Ref<ToggleHandle>;
}

export interface TabProps {
  title?: Label;
  icon?: Accessory;
  selected?: boolean;
  onSelect?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  /** In a `TabView`: what the tab shows. */
  children?: ReactNode;
}
export interface TabBarProps extends ViewProps {
  selectedIndex?: number;
  onSelect?: (index: number) => void;
  /** `Tab` elements. */
  children?: ReactNode;
}
export interface TabViewProps extends TabBarProps {
  tabBarStyle?: StyleProp<ViewStyle>;
}

export interface TopNavigationProps {
  title?: Label;
  subtitle?: Label;
  alignment?: "start" | "center";
  appearance?: "default";
  accessoryLeft?: Accessory;
  accessoryRight?: Accessory;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
export interface TopNavigationActionProps extends Pressing {
  icon?: Accessory;
  style?: StyleProp<ViewStyle>;
}

export interface BottomNavigationProps extends ViewProps {
  appearance?: "default" | "noIndicator";
  selectedIndex?: number;
  onSelect?: (index: number) => void;
  /** `BottomNavigationTab` elements. */
  children?: ReactNode;
}
export interface BottomNavigationTabProps extends AccessibilityProps {
  appearance?: "default" | "alternative";
  title?: Label;
  icon?: Accessory;
  selected?: boolean;
  onSelect?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export interface Size {
  width: number;
  height: number;
}
export interface Frame extends Size {
  x: number;
  y: number;
}
export interface PlacementContext {
  /** Where the anchor stands in the app's window. */
  source: Frame;
  /** The size of the popover's content. */
  content: Size;
  /** The area that the popover may use. */
  bounds: Frame;
}
/** A placement of one's own: answers where the content stands. */
export interface PopoverPlacement {
  readonly rawValue: string;
  frame(context: PlacementContext): Frame;
}
export type PlacementName =
  "top" | "top start" | "top end" | "bottom" | "bottom start" | "bottom end" | "start" | "end" | "center";
export interface PopoverProps {
  visible: boolean;
  anchor: () => ReactElement;
  children?: ReactNode;
  placement?: PlacementName | PopoverPlacement;
  onBackdropPress?: () => void;
  backdropStyle?: StyleProp<ViewStyle>;
  /** Makes the content as wide as the anchor. */
  fullWidth?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  /** What the content is to a screen reader. */
  role?: "dialog" | "menu" | "listbox" | "tooltip";
  /** For the `aria-controls` of what opens the content. */
  id?: string;
}
export interface TooltipProps extends Omit<PopoverProps, "children" | "role" | "fullWidth"> {
  appearance?: "default" | "large";
  children?: Label;
  accessoryLeft?: Accessory;
  accessoryRight?: Accessory;
}

export interface ModalProps {
  visible: boolean;
  children?: ReactNode;
  /** Also called by Escape and by the back button. */
  onBackdropPress?: () => void;
  backdropStyle?: StyleProp<ViewStyle>;
  /** Where the content stands; a sheet slides in from the bottom edge. */
  position?: "center" | "bottom";
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

export interface CalendarRange {
  start?: Date | null;
  end?: Date | null;
}
export interface CalendarProps {
  /** One chosen day. */
  date?: Date | null;
  /** A chosen period, drawn as a band from start to end. */
  range?: CalendarRange;
  onSelect?: (date: Date) => void;
  /** Days outside are shown disabled. */
  min?: Date;
  max?: Date;
  /** The month on show at first; without it the month of the chosen day, else the current one. */
  initialMonth?: Date;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
