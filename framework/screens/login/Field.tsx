import type { ComponentPropsWithRef, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MbTextInput } from '#/framework/components/input/MbTextInput';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

interface FieldProps extends ComponentPropsWithRef<typeof MbTextInput> {
  label?: string;
  /** Stands at the end of the line, such as the button that sends a code. */
  children?: ReactNode;
}

/** One line of a sign-in form. `autoComplete` tells password managers what belongs here. */
export const Field = ({ label, children, ...input }: FieldProps) => (
  <View style={styles.field}>
    {label && (
      <Text style={[styles.label, { fontSize: DefaultTheme.getSize('font-size-normal') }]}>
        {label}
      </Text>
    )}
    <MbTextInput accessibilityLabel={label} {...input} style={[styles.input, { flexBasis: sixLetters() }]} />
    {children && <View style={styles.end}>{children}</View>}
  </View>
);

/** The width that the input needs. Where a button beside it leaves less, as with large texts, the button stands below. */
const sixLetters = () => 6 * DefaultTheme.getSize('font-size-medium') + 14;

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: 14,
    paddingRight: 4,
    borderRadius: 12,
    backgroundColor: '#f6f5f8',
  },
  label: { minWidth: 60, color: '#444' },
  input: { flexGrow: 1, flexShrink: 1, paddingLeft: 8, paddingRight: 4 },
  end: { marginLeft: 'auto' },
});
