import { Divider } from "src/kit";

/** The thin line between rows. */
export const TinyDivider = () => <Divider appearance="tiny" />;
