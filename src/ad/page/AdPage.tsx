import { useAnimatedTransparentHeader } from "src/animations";
import type { Ad } from "src/domain";
import { Screen } from "src/generic";
import { Dimensions } from "src/theme";
import { AdBottomBar } from "../contact/bottomBars";
import { AdDetailsHeader } from "../headers/AdDetailsHeader";
import { useForbiddenAdMessage } from "../record";
import { AdDetailsSections } from "./AdDetailsSections";
import { DisabledAdScreen } from "./DisabledAdScreen";
import { AdDetailsContentPlaceholder } from "./placeholders";

interface AdPageProps {
  /** Null while it loads. */
  ad: Ad | null;
  withBottomBar?: boolean;
}

function Frame({ ad, withBottomBar }: AdPageProps) {
  const { scrollHandler, headerAnimatedStyles, ...styles } = useAnimatedTransparentHeader(
    Dimensions.galleryHeight,
  );
  const header = (
    <AdDetailsHeader
      ad={ad}
      animatedStyles={headerAnimatedStyles}
      titleStyle={styles.titleStyle}
      iconStyle={styles.iconStyle}
    />
  );
  return (
    <Screen header={header}>
      {ad ? <AdDetailsSections ad={ad} onScroll={scrollHandler} /> : <AdDetailsContentPlaceholder />}
      {withBottomBar && <AdBottomBar ad={ad} />}
    </Screen>
  );
}

/** An ad's whole screen, or the reason why it is not shown. */
export function AdPage(page: AdPageProps) {
  const message = useForbiddenAdMessage(page.ad);
  return message ? <DisabledAdScreen ad={page.ad} message={message} /> : <Frame {...page} />;
}
