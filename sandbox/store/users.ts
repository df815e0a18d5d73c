import { Table } from "./table.ts";
import type { User } from "./user.ts";

const normalEmail = (email: string) => email.trim().toLowerCase();

/** The accounts, by their external identifier. */
export class Users extends Table<User> {
  constructor() {
    super((user) => user.externalID);
  }

  findByEmail(email: string): User | undefined {
    const wanted = normalEmail(email);
    return this.find((user) => user.email !== null && normalEmail(user.email) === wanted);
  }

  /** The number in its international form, with "+". */
  findByPhone(phoneNumber: string): User | undefined {
    return this.find((user) => user.phoneNumber === phoneNumber);
  }

  create(user: User): User {
    if (this.get(user.externalID) !== undefined) {
      throw new Error(`There is a user ${user.externalID} already`);
    }
    return this.put(user);
  }
}
