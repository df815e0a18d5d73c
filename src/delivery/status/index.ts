export { StatusDetailsInfo, useDeliveryStatusToColor } from "./StatusDetailsInfo";
export { useDateFormat } from "./useDateFormat";
