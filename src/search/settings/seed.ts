/*
 * Draws whole seeds from 0 to 9999; a missing or zero page counts as first.
 */
import type { SearchParams } from "src/domain";

const SEED_LIMIT = 10_000;

export const createRandomSeed = (): number => Math.floor(Math.random() * SEED_LIMIT);

export const isFirstPage = ({ page }: Pick<SearchParams, "page">): boolean => !page || page === 1;
