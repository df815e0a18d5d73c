import { actionsOfResource } from "src/api";
import { Resource } from "src/core";

export const AddressesAction = actionsOfResource(Resource.ADDRESS_INFORMATION);
