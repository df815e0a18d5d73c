/*
 * Shows the still pictures of the app: category images of the edition, those of every edition, and
 * the assets that are looked up by key. The first two groups share one layout because both are
 * maps from a slug to a picture, while the third starts from the AssetImage keys and resolves each
 * one.
 */
import { Image } from "src/generic/images";
import { AssetImage, CategoryImageMapping, getAssetImageSource } from "src/theme";
import { CategoryImageMapping as editionCategoryImages } from "src/vendoro/branding";
import { Section } from "../components/Section";
import { Specimen } from "../components/Specimen";
import type { ShowcasePage } from "../types";

/**
 * Typed as plain strings so that includes accepts whatever key the filter below passes in.
 */
const ANIMATIONS: readonly string[] = [AssetImage.DFP_PLACEHOLDER, AssetImage.POINTS_LOADER];
const keys = Object.values(AssetImage).filter((key) => !ANIMATIONS.includes(key));

/**
 * A key without a source keeps its cell, labelled "key: none", and gets no Image, so a gap in the
 * assets stays visible.
 */
function Content() {
  return (
    <>
      {[
        { title: "Categories", pictures: editionCategoryImages },
        { title: "Categories of every edition", pictures: CategoryImageMapping },
      ].map(({ title, pictures }) => (
        <Section key={title} title={title} inline>
          {Object.entries(pictures).map(([slug, picture]) => (
            <Specimen key={slug} name={slug} width={80}>
              <Image source={picture} style={styles.category} />
            </Specimen>
          ))}
        </Section>
      ))}
      <Section title="Pictures by key" inline>
        {keys.map((key) => (
          <Specimen key={key} name={getAssetImageSource(key) ? key : `${key}: none`} width={210}>
            {getAssetImageSource(key) && <Image source={key} style={styles.picture} resizeMode="contain" />}
          </Specimen>
        ))}
      </Section>
    </>
  );
}

const styles = {
  category: { width: 48, height: 48 },
  picture: { width: 200, height: 150 },
} as const;

export default { title: "Pictures", Content } satisfies ShowcasePage;
