import { useAnimatedTransparentHeader } from "src/animations";
import { Screen } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { PreviewAdHeader } from "../headers/AdDetailsHeader";
import { AdDetailsSections } from "../page/AdDetailsSections";

/** An ad as it was just posted or promoted, which the backend may not show yet. */
export default function PreviewAdScreen() {
  const { ad } = useRouteParams(MainRoutes.PREVIEW_AD);
  const { scrollHandler, headerAnimatedStyles, iconStyle } = useAnimatedTransparentHeader(
    Dimensions.galleryHeight,
  );
  return (
    <Screen header={<PreviewAdHeader animatedStyles={headerAnimatedStyles} iconStyle={iconStyle} />}>
      <AdDetailsSections ad={ad} onScroll={scrollHandler} />
    </Screen>
  );
}
