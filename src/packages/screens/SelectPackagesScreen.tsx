import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useCategoryByExternalID } from "src/categories";
import { _, contained, EMPTY_ARRAY, useRunSaga } from "src/core";
import { BackHeader, ErrorMessageWithRetry, Screen, SectionManagerProvider } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { CART_PEEK, SelectPackagesFooter } from "../components/cart/SelectPackagesFooter";
import { NoPackageOffersSection, PackageSectionsPlaceholder } from "../components/catalogue/catalogueStates";
import { PackagesSections } from "../components/catalogue/PackagesSections";
import { selectPackagesRouteLoader } from "../loaders";
import { useHavePackagesFailed, useIsFetchingPackages, usePackageOffersCount } from "../offers";

function WithoutOffers() {
  const params = useRouteParams(MainRoutes.SELECT_PACKAGES);
  const category = useCategoryByExternalID(params.categoryExternalID);
  const hasFailed = useHavePackagesFailed();
  const runSaga = useRunSaga();
  const retry = () => runSaga(contained(selectPackagesRouteLoader), params);
  return hasFailed ? (
    <ErrorMessageWithRetry subtitle={_("packages")} onRetryPress={retry} />
  ) : (
    <NoPackageOffersSection category={category} />
  );
}

/** The catalogue of a category, with the cart. */
export default function SelectPackagesScreen() {
  const { categoryExternalID, ad } = useRouteParams(MainRoutes.SELECT_PACKAGES);
  const category = useCategoryByExternalID(categoryExternalID);
  const isFetching = useIsFetchingPackages();
  const isEmpty = usePackageOffersCount() === 0 && !isFetching;
  const scrollRef = useRef<ScrollView>(null);
  const title = category ? _("Packages for {0}", { 0: category.displayName }) : "";
  return (
    <Screen edges={EMPTY_ARRAY} header={<BackHeader title={title} />}>
      {isEmpty ? (
        <WithoutOffers />
      ) : (
        <SectionManagerProvider scrollRef={scrollRef}>
          <ScrollView
            ref={scrollRef}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.content}
          >
            {isFetching ? <PackageSectionsPlaceholder /> : <PackagesSections />}
          </ScrollView>
          <SelectPackagesFooter ad={ad} />
        </SectionManagerProvider>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: CART_PEEK } });
