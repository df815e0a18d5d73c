import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { _, useSelector } from "src/core";
import { type AdProductCreditCost, ProductType } from "src/domain";
import { Icon, Text } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";
import { mayAddPromotion, type ProductChoice } from "../choice";
import { selectAdProductCreditCostsGroupedByProductType } from "../selectors";
import { LimitProductsList, PromoteProductsList } from "./productLists";

interface SectionProps {
  title: string;
  description: string;
  disabled?: boolean;
  children: ReactNode;
}

const ProductCreditCostSection = ({ title, description, disabled, children }: SectionProps) => (
  <View style={[styles.section, disabled && styles.dimmed]}>
    <View>
      <Text category="h5" role="heading">
        {title}
      </Text>
      <Text>{description}</Text>
    </View>
    {children}
  </View>
);

const ProductCreditCostSubSection = ({
  title,
  description,
  icon,
  children,
}: SectionProps & { icon: IconName }) => (
  <View style={styles.section}>
    <View style={styles.kind}>
      <Icon name={icon} width={64} height={64} />
      <View style={styles.words}>
        <Text category="s1">{title}</Text>
        <Text category="p2">{description}</Text>
      </View>
    </View>
    {children}
  </View>
);

const describePromotions = () => [
  {
    type: ProductType.ELITE,
    title: _("Elite Service"),
    description: _("Place your ad above all other ads in the chosen category"),
    icon: Icons.ELITE_AD_PACKAGE,
  },
  {
    type: ProductType.FEATURED,
    title: _("Feature Service"),
    description: _("Get noticed with the “Featured” tag among the top"),
    icon: Icons.FEATURE_AD_PACKAGE,
  },
  {
    type: ProductType.AUTO_REFRESH_AD,
    title: _("Auto Boost to Top"),
    description: _("Your ad will be auto-refreshed daily"),
    icon: Icons.BOOST_TO_TOP,
  },
];

interface CatalogueProps {
  isPosting: boolean;
  choice: ProductChoice;
  onSelect: (product: AdProductCreditCost) => void;
}

/** What credits buy for the ad. */
export function Catalogue({ isPosting, choice, onSelect }: CatalogueProps) {
  const groups = useSelector(selectAdProductCreditCostsGroupedByProductType);
  const postings = groups[ProductType.LIMIT_BUMP];
  const promoteSectionDisabled = isPosting && !mayAddPromotion(choice);
  const promotions = describePromotions().flatMap(({ type, ...kind }) => {
    const products = groups[type];
    return products ? (
      <ProductCreditCostSubSection key={type} {...kind}>
        <PromoteProductsList
          products={products}
          activeProduct={choice.promote}
          disabled={promoteSectionDisabled}
          onSelect={onSelect}
        />
      </ProductCreditCostSubSection>
    ) : (
      []
    );
  });
  return (
    <>
      {postings && (
        <ProductCreditCostSection
          title={_("Post Ad")}
          description={_("By selecting one of the options below, your ad will be posted for 60 days.")}
        >
          <LimitProductsList products={postings} activeProduct={choice.limit} onSelect={onSelect} />
        </ProductCreditCostSection>
      )}
      {isPosting && promotions.length > 0 ? (
        <ProductCreditCostSection
          title={_("Promote Ad")}
          description={_("Promote your ad to reach more buyers!")}
          disabled={promoteSectionDisabled}
        >
          {promotions}
        </ProductCreditCostSection>
      ) : (
        promotions
      )}
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: Dimensions.primarySpacing },
  dimmed: { opacity: 0.35 },
  kind: { flexDirection: "row", alignItems: "center", gap: Dimensions.primarySpacing },
  words: { flex: 1 },
});
