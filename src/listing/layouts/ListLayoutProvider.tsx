import { useRoute } from "@react-navigation/native";
import { createContext, type ReactNode, useContext, useMemo, useState } from "react";
import { useListLayoutTypes } from "src/api/settings";
import { ListLayoutType } from "src/core";
import { MainRoutes } from "src/navigation";
import {
  EventName,
  PageSection,
  PageType,
  selectAvailableFilters,
  type TrackedEvent,
  useTrackEvent,
} from "src/tracking";
import { useShouldShowFullScreenCard } from "../hooks";

const { HORIZONTAL, VERTICAL, FULL_SCREEN } = ListLayoutType;
const FULL_SCREEN_ALONE = [FULL_SCREEN];
const LIST_ALONE = [HORIZONTAL];
const TRACKED_NAMES = { [HORIZONTAL]: "LIST", [VERTICAL]: "MOSAIC", [FULL_SCREEN]: "FULL_SCREEN" };

const changeEvent: TrackedEvent = {
  event: EventName.SEARCH_CHANGE_LAYOUT_CLICK,
  parameters: {
    name: "view-type",
    page_type: PageType.SEARCH_RESULTS,
    page_section: PageSection.HEADER,
    includeCurrentSearchParams: true,
  },
  selectors: { filters_available: selectAvailableFilters },
};

interface ListLayouts {
  currentLayout: ListLayoutType;
  nextLayout: ListLayoutType;
  changeLayout: () => void;
}

const ListLayoutContext = createContext<ListLayouts | null>(null);

function useOfferedLayouts(): readonly ListLayoutType[] {
  const configured = useListLayoutTypes();
  const isRemarketing = useRoute().name === MainRoutes.REMARKETING_SCREEN;
  if (useShouldShowFullScreenCard()) {
    return FULL_SCREEN_ALONE;
  }
  return isRemarketing ? LIST_ALONE : configured;
}

/** Decides which layouts a results screen offers, and which of them it shows. */
export function ListLayoutProvider({ children }: { children: ReactNode }) {
  const offered = useOfferedLayouts();
  const [choice, setChoice] = useState({ offered, position: 0 });
  const track = useTrackEvent(changeEvent);
  if (choice.offered !== offered) {
    setChoice({ offered, position: 0 });
  }
  const layouts = useMemo((): ListLayouts => {
    const layoutAt = (position: number) => offered[position % offered.length] ?? HORIZONTAL;
    const currentLayout = layoutAt(choice.position);
    const nextLayout = layoutAt(choice.position + 1);
    const changeLayout = () => {
      setChoice({ offered, position: choice.position + 1 });
      track({ layout: TRACKED_NAMES[currentLayout], value: TRACKED_NAMES[nextLayout] });
    };
    return { currentLayout, nextLayout, changeLayout };
  }, [offered, choice.position, track]);
  return <ListLayoutContext value={layouts}>{children}</ListLayoutContext>;
}

function useListLayouts(caller: string): ListLayouts {
  const layouts = useContext(ListLayoutContext);
  if (!layouts) {
    throw new Error(`${caller} should be used inside ListLayoutProvider`);
  }
  return layouts;
}

export const useCurrentListLayout = () => useListLayouts("useCurrentListLayout").currentLayout;
export const useNextListLayout = () => useListLayouts("useNextListLayout").nextLayout;
export const useChangeListLayout = () => useListLayouts("useChangeListLayout").changeLayout;
