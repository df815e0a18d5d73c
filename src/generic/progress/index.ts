export {
  MultipleValuesProgressBar,
  type MultipleValuesProgressBarProps,
  ProgressBar,
  type ProgressBarProps,
  type ProgressSegment,
} from "./bars";
export {
  CircularProgressBar,
  type CircularProgressBarProps,
  type ProgressStatus,
} from "./CircularProgressBar";
export { ExpandableBar, type ExpandableBarProps } from "./ExpandableBar";
export { VerticalProgressPoints, type VerticalProgressPointsProps } from "./VerticalProgressPoints";
