import { Hono } from "hono";
import type { AddressInformation } from "src/domain";
import type { Address, User, Words } from "../store/index.ts";
import { type Body, readBody, requireText, textIn } from "./body.ts";
import type { Desk } from "./desk.ts";
import { inLanguage, type Language, languageOf } from "./language.ts";
import { notFound, Refusal } from "./refusal.ts";
import { requireOwner } from "./session.ts";

export function addressDocument(
  { catalogue }: Desk,
  address: Address,
  language: Language,
): AddressInformation {
  const location = catalogue.locations.find(address.locationExternalID);
  return {
    id: address.id,
    name: inLanguage(address.name, language),
    isDefault: address.isDefault,
    roles: location?.roles.includes("allows_delivery") ? ["allows_delivery"] : [],
    locationPath: (location ? catalogue.locations.pathOf(location.id) : []).map(({ externalID, name }) => ({
      externalID,
      name: { ...name },
    })),
    addressLineOne: inLanguage(address.addressLineOne, language),
    addressLineTwo: inLanguage(address.addressLineTwo, language),
    notes: inLanguage(address.notes, language),
  };
}

/** The address book. */
export function addressRoutes(desk: Desk): Hono {
  const { store, catalogue } = desk;
  const app = new Hono();

  const addressesOf = ({ externalID }: User) =>
    store.addresses
      .filter(({ userExternalID }) => userExternalID === externalID)
      .sort((first, second) => Number(second.isDefault) - Number(first.isDefault) || first.id - second.id);

  /** People write in one language; a text that stayed as it was keeps its translation. */
  const readAddress = (body: Body, language: Language, before?: Address) => {
    const location = textIn(body, "location") || before?.locationExternalID;
    if (catalogue.locations.find(location) === undefined) {
      throw new Refusal(400, { location: ["There is no such location"] });
    }
    const value = (name: string, old: Words = "") => {
      const text = textIn(body, name);
      return name in body && text !== inLanguage(old, language) ? text : old;
    };
    return {
      name: value("name", before?.name),
      addressLineOne: value("address_line_one", before?.addressLineOne),
      addressLineTwo: value("address_line_two", before?.addressLineTwo),
      notes: value("notes", before?.notes),
      locationExternalID: location ?? "",
    };
  };

  app.get("/api/user/:user/addressBook", (context) =>
    context.json(
      addressesOf(requireOwner(desk, context)).map((address) =>
        addressDocument(desk, address, languageOf(context)),
      ),
    ),
  );

  app.post("/api/user/:user/addressBook", async (context) => {
    const user = requireOwner(desk, context);
    const body = await readBody(context);
    requireText(body, "name");
    requireText(body, "address_line_one");
    const address = store.addresses.put({
      id: store.nextID(),
      userExternalID: user.externalID,
      isDefault: addressesOf(user).length === 0,
      ...readAddress(body, languageOf(context)),
    });
    return context.json(addressDocument(desk, address, languageOf(context)));
  });

  app.patch("/api/user/:user/addressBook/:id", async (context) => {
    const user = requireOwner(desk, context);
    const address = store.addresses.get(context.req.param("id"));
    if (address?.userExternalID !== user.externalID) {
      throw notFound("The address");
    }
    const body = await readBody(context);
    if (body.is_deleted === true) {
      if (address.isDefault) {
        throw new Refusal(400, "The default address cannot be deleted");
      }
      const isAwaited = store.deliveryOrders.find((order) => order.addressID === address.id);
      if (isAwaited) {
        // Orders go on showing where they went to.
        store.addresses.update(address.id, {
          userExternalID: `${user.externalID}/removed`,
        });
      } else {
        store.addresses.remove(address.id);
      }
      return context.body(null, 204);
    }
    if (body.is_default === true) {
      for (const other of addressesOf(user)) {
        store.addresses.update(other.id, { isDefault: other.id === address.id });
      }
    }
    store.addresses.update(address.id, readAddress(body, languageOf(context), address));
    return context.body(null, 204);
  });

  return app;
}
