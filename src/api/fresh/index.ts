export { useFresh } from "./useFresh";
export { useReturn } from "./useReturn";
