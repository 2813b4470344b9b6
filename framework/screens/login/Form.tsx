import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

/** The fields of a sign-in, one below the other. A browser's password manager takes them for what they are: a form. */
export const Form = ({ children }: { children: ReactNode }) => (
  <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
    <View role="form" style={styles.form}>
      {children}
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({ form: { gap: 12, padding: 20 } });
