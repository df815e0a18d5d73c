import { _ } from "src/core";
import { ScrollArea } from "src/generic";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { DetailsTable } from "../page/fields/rows";
import { SectionSheet } from "../page/SectionSheet";

export default function AdDetailsSectionModal() {
  const { fields } = useRouteParams(ModalRoutes.AD_DETAILS_SECTION);
  return (
    <SectionSheet title={_("Details")}>
      <ScrollArea bounces={false} showsVerticalScrollIndicator={false}>
        <DetailsTable fields={fields} />
      </ScrollArea>
    </SectionSheet>
  );
}
