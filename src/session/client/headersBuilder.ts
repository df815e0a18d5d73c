export class HeadersBuilder {
  readonly #headers: Record<string, string>;

  constructor(headers: Record<string, string> = {}) {
    this.#headers = headers;
  }

  #add(name: string, value: string): this {
    this.#headers[name] = value;
    return this;
  }

  addJsonContentTypeHeader(): this {
    return this.#add("Content-Type", "application/json");
  }

  addUrlEncodedContentTypeHeader(): this {
    return this.#add("Content-Type", "application/x-www-form-urlencoded");
  }

  addAuthorizationHeader(token: string): this {
    return this.#add("Authorization", `Bearer ${token}`);
  }

  build(): Record<string, string> {
    return this.#headers;
  }
}
