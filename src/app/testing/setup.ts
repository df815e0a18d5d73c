import { vi } from "vitest";

// Logic tests draw nothing, so start-up fetches neither screens nor faces.
vi.mock("../navigator/prefetchScreen", () => ({ prefetchScreen: async () => {} }));
vi.mock("src/theme/fonts", () => ({ loadFonts: async () => {} }));
