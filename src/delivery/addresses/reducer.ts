import { Resource } from "src/core";
import { createListReducer } from "../createListReducer";

export const addressesReducer = createListReducer(Resource.ADDRESS_INFORMATION);
