export { MultipleValuesProgressBar, ProgressBar } from "./bars";
export { CircularProgressBar } from "./CircularProgressBar";
export { ExpandableBar } from "./ExpandableBar";
export { VerticalProgressPoints } from "./VerticalProgressPoints";
