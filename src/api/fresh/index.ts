export { useFresh } from "./useFresh";
