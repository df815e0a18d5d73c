import { Screen } from "src/generic";
import { AddressesList } from "../components/addressBook/AddressesList";
import { AddressesListHeader } from "../components/titledHeaders";

export default function AddressListScreen() {
  return (
    <Screen header={<AddressesListHeader />}>
      <AddressesList />
    </Screen>
  );
}
