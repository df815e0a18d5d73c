import { createSelector } from "reselect";
import { createResourceSelector } from "src/api";
import { displayPriorityComparator, EMPTY_ARRAY, Resource, type RootState } from "src/core";
import { type AddressChoice, AddressInfoUtils, AddressRole, hasRole } from "src/domain";

export const selectAddresses = createResourceSelector(Resource.ADDRESS_INFORMATION);

/** The default address comes first. */
export const selectAddressChoices = createSelector(
  [selectAddresses],
  (addresses): readonly AddressChoice[] =>
    addresses?.map(AddressInfoUtils.mapAddressInfoToChoice).sort(displayPriorityComparator) ?? EMPTY_ARRAY,
);

export const selectDeliveryAddressChoices = createSelector([selectAddressChoices], (choices) =>
  choices.filter((choice) => hasRole(choice, AddressRole.ALLOW_DELIVERY)),
);

export const selectDefaultAddressID = createSelector(
  [selectAddressChoices],
  (choices) => choices.find(({ isDefault }) => isDefault)?.value ?? null,
);

export const selectAddressByID = (id: number) => (state: RootState) =>
  AddressInfoUtils.getAddressByID(selectAddresses(state) ?? EMPTY_ARRAY, id);
