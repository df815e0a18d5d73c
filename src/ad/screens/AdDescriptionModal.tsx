import { _ } from "src/core";
import { ScrollArea } from "src/generic";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { Description } from "../page/description/Description";
import { useRedactedAdDescription } from "../page/description/useRedactedAdDescription";
import { SectionSheet } from "../page/SectionSheet";

export default function AdDescriptionModal() {
  const { ad } = useRouteParams(ModalRoutes.AD_DESCRIPTION_SECTION);
  const { redactedDescription, onPhonePress } = useRedactedAdDescription(ad);
  return (
    <SectionSheet title={_("Description")}>
      <ScrollArea bounces={false} showsVerticalScrollIndicator={false}>
        <Description message={redactedDescription} onPhonePress={onPhonePress} />
      </ScrollArea>
    </SectionSheet>
  );
}
