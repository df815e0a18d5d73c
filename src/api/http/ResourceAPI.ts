import { HttpAPI } from "./HttpAPI";

export interface ResourceAPIOptions {
  readonly language: string;
}

/** A client that serves resources by their key. */
export abstract class ResourceAPI extends HttpAPI {
  options: ResourceAPIOptions;

  constructor(options: ResourceAPIOptions = { language: "en" }) {
    super();
    this.options = options;
  }

  setLanguage(language: string): void {
    this.options = { ...this.options, language };
  }

  /** Answers null for a key that the client does not serve. */
  abstract resource(key: string, params?: unknown): Promise<unknown>;

  abstract createResource(key: string, data?: unknown): Promise<unknown>;
}
