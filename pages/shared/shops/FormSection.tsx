/*
 * Draws a heading row and, below it, an MbForm bound to the named data set. The fields come in as
 * children, so the caller decides what the card holds. Both parts are siblings in a fragment, so
 * the parent's layout places them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Words } from '#/framework/components';
import { Picture, type PictureSource } from '#/framework/components/picture/Picture';
import { MbForm } from '#/framework/form';

interface FormSectionProps {
  title: string;
  /**
   * Stands in a box of 16 by 16. Without it the box is left out too, so the title starts at the
   * row's edge.
   */
  picture?: PictureSource;
  dataset: string;
  children: ReactNode;
}

/** One of several cards of fields, under a heading. */
export const FormSection = ({ title, picture, dataset, children }: FormSectionProps) => (
  <>
    <View style={styles.heading}>
      {picture && (
        <View style={styles.picture}>
          <Picture source={picture} />
        </View>
      )}
      <Words size="medium" strong>
        {title}
      </Words>
    </View>
    <MbForm dataset={dataset} style={styles.card}>
      {children}
    </MbForm>
  </>
);

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 16, marginHorizontal: 16 },
  picture: { width: 16, height: 16 },
  card: { marginTop: 8 },
});
