export { formatOrderDate } from "./formatOrderDate";
export { StatusDetailsInfo, useDeliveryStatusToColor } from "./StatusDetailsInfo";
