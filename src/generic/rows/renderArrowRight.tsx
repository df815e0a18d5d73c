import { type AccessoryProps, Icon } from "src/kit";
import { Icons } from "src/theme";

/** The trailing arrow of list items: pass the function itself. */
export const renderArrowRight = (props: AccessoryProps) => <Icon {...props} name={Icons.ARROW_RIGHT} />;
