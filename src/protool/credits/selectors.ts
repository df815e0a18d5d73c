import { createResourceSelector } from "src/api";
import { Resource, type RootState } from "src/core";
import type { CreditInfo } from "src/domain";

export const NO_CREDITS: CreditInfo = Object.freeze({ total: 0, used: 0, expiresAt: null });

export const selectCreditInfo = createResourceSelector(Resource.CREDIT_INFO, NO_CREDITS);

export const selectIsBalanceKnown = (state: RootState): boolean => state.creditInfo.data !== null;

export const selectNewCredits = (state: RootState) => state.creditInfo.newCredit;

/** Credits that are neither spent nor handed out to agents. */
export const creditsLeftIn = ({ total, used, assigned = 0 }: CreditInfo): number => total - used - assigned;

export const selectAvailableCredits = (state: RootState): number => creditsLeftIn(selectCreditInfo(state));
