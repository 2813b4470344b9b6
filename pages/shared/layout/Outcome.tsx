import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { paleAccent } from '#/app/colors';
import { Icon5, Words } from '#/framework/components';
import { Picture, type PictureSource } from '#/framework/components/picture/Picture';

interface OutcomeProps {
  /** If it is left out, the picture of success stands there. */
  picture?: PictureSource;
  height?: number;
  /** An icon in place of the picture. */
  icon?: string;
  heading: string;
  text?: string;
  /** The text ends after this many lines. */
  lines?: number;
  /** The ways on, side by side. */
  children?: ReactNode;
}

/** How something has ended, and where to go from here. */
export const Outcome = ({
  picture = require('#/app/resource/zccg.png'), height = 150, icon, heading, text, lines, children,
}: OutcomeProps) => (
  <View style={styles.content}>
    {icon ? (
      <View style={styles.disc}>
        <Icon5 type="ii" name={icon} size={44} />
      </View>
    ) : (
      <View style={[styles.picture, { height }]}>
        <Picture source={picture} resizeMode="contain" />
      </View>
    )}
    <Words size="large" strong style={styles.heading}>
      {heading}
    </Words>
    {text && (
      <Words quiet numberOfLines={lines} style={styles.text}>
        {text}
      </Words>
    )}
    <View style={styles.buttons}>
      {Children.map(children, (button) => (
        <View style={styles.button}>{button}</View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 32, paddingHorizontal: 24 },
  picture: { alignSelf: 'stretch' },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 96,
    height: 96,
    marginTop: 24,
    borderRadius: 48,
    backgroundColor: paleAccent,
  },
  heading: { marginTop: 16 },
  text: { marginTop: 8, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 16, alignSelf: 'stretch', marginTop: 32 },
  button: { flex: 1 },
});
