import type {
  Address,
  Agency,
  Agent,
  Complaint,
  CreditUse,
  DeliveryOrder,
  FreeAds,
  Lead,
  Notification,
  Order,
  Picture,
  Profile,
  Purchase,
  SavedSearch,
  Upload,
} from "./records.ts";
import { Table } from "./table.ts";
import type { Ad, Category, CategoryField, Location } from "./types.ts";
import { Users } from "./users.ts";

const byID = <Row extends { id: number | string }>() => new Table<Row>(({ id }) => String(id));
const byExternalID = <Row extends { externalID: string }>() => new Table<Row>(({ externalID }) => externalID);

export const createTables = () => ({
  users: new Users(),
  profiles: new Table<Profile>(({ userExternalID }) => userExternalID),
  categories: byID<Category>(),
  fields: byID<CategoryField>(),
  locations: byID<Location>(),
  ads: byExternalID<Ad>(),
  pictures: byID<Picture>(),
  uploads: new Table<Upload>(({ imageName }) => imageName),
  savedSearches: byID<SavedSearch>(),
  notifications: byID<Notification>(),
  addresses: byID<Address>(),
  deliveryOrders: byID<DeliveryOrder>(),
  orders: byExternalID<Order>(),
  purchases: byID<Purchase>(),
  freeAds: byID<FreeAds>(),
  agencies: byExternalID<Agency>(),
  agents: byExternalID<Agent>(),
  creditUses: byID<CreditUse>(),
  leads: byID<Lead>(),
  complaints: byID<Complaint>(),
});

export type Tables = ReturnType<typeof createTables>;
