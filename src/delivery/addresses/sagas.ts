import {
  API,
  type CreateResourceAction,
  createKordaCreationResourceSaga,
  createKordaFetchResourceSaga,
  loadResource,
  type ResourceCreation,
  ResourceFetchReason,
  selectAPI,
} from "src/api";
import { type Command, runCommand } from "src/api/command";
import { _, Resource, select, watchEvery, watchLatest, watchLeading } from "src/core";
import type { AddressInformation } from "src/domain";
import { showFailedOutcome, Toast } from "src/generic/toast";
import { holdTopScreen } from "src/navigation";
import { selectUserExternalID } from "src/session";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import type { AddressPayload } from "../types";
import { AddressesAction, type ChangeAddressAction } from "./actions";

const KEY = Resource.ADDRESS_INFORMATION;

const fetchAddresses = createKordaFetchResourceSaga(KEY, AddressesAction);

function* readAddresses(userExternalID: string): SagaGenerator<AddressInformation[]> {
  const api = yield* selectAPI(API.KORDA);
  return yield* call([api, api.addresses], { externalID: userExternalID });
}

const hasContent = (address: AddressInformation, payload: AddressPayload): boolean =>
  address.name === payload.name &&
  address.addressLineOne === payload.address_line_one &&
  address.addressLineTwo === payload.address_line_two &&
  address.notes === payload.notes;

const createAddressInformation = createKordaCreationResourceSaga(
  KEY,
  AddressesAction,
  function* findAddress({ userExternalID, address }) {
    const isIt = (one: AddressInformation) => hasContent(one, address);
    return (yield* readAddresses(userExternalID)).find(isIt) ?? null;
  },
);

function* addAddress(action: CreateResourceAction<ResourceCreation<typeof KEY>>): SagaGenerator<void> {
  const closeForm = holdTopScreen();
  const outcome = yield* call(createAddressInformation, action);
  if (outcome.status === "done") {
    Toast.show({ type: "success", text2: _("Address added successfully") });
    closeForm();
  } else {
    showFailedOutcome(outcome, _("We couldn't save the address information. please try again later."));
  }
}

/** Whether the address book is as the change wants it. */
function* isChanged({ userExternalID, addressID, isDeleted, isDefault, address }: ChangeAddressAction) {
  const held = (yield* readAddresses(userExternalID)).find(({ id }) => id === addressID);
  if (!held || isDeleted) {
    return !held && isDeleted;
  }
  return held.isDefault === isDefault && (!address || hasContent(held, address));
}

const changeOnServer = ({ type, ...change }: ChangeAddressAction): Command<true> => ({
  subject: `address/${change.addressID}`,
  content: change,
  *send() {
    const api = yield* selectAPI(API.KORDA);
    yield* call([api, api.changeAddress], change);
    return true;
  },
  *look() {
    return (yield* isChanged({ type, ...change })) || null;
  },
});

/** Answers whether the backend took the change. */
function* changeAddress(
  action: ChangeAddressAction,
  success: string,
  failure: string,
): SagaGenerator<boolean> {
  const outcome = yield* runCommand(changeOnServer(action));
  if (outcome.status !== "done") {
    showFailedOutcome(outcome, failure);
    return false;
  }
  Toast.show({ type: "success", text2: success });
  if ((yield* select(selectUserExternalID)) === action.userExternalID) {
    yield* put(loadResource(KEY, ResourceFetchReason.USER_REFRESH, { externalID: action.userExternalID }));
  }
  return true;
}

const setDefaultAddress = (action: ChangeAddressAction) =>
  changeAddress(action, _("Default address set successfully"), _("Can't set this address as default"));

const deleteAddress = (action: ChangeAddressAction) =>
  changeAddress(action, _("Address deleted successfully"), _("Can't delete this address"));

function* editAddressSaga(action: ChangeAddressAction): SagaGenerator<void> {
  const closeForm = holdTopScreen();
  const isSaved = yield* changeAddress(
    action,
    _("Address edited successfully"),
    _("Can't edit this address"),
  );
  yield* put({ type: AddressesAction.EDIT_DONE });
  if (isSaved) {
    closeForm();
  }
}

export function* addressesSaga(): SagaGenerator<void> {
  yield* watchLatest(AddressesAction.FETCH, fetchAddresses);
  yield* watchLeading(AddressesAction.CREATE, addAddress);
  yield* watchLatest(AddressesAction.SET_DEFAULT_ADDRESS, setDefaultAddress);
  yield* watchEvery(AddressesAction.DELETE_ADDRESS, deleteAddress);
  yield* watchLeading(AddressesAction.EDIT_ADDRESS, editAddressSaga);
}
