/*
 * Lists the platform's qualifications from the app's configuration as pairs of name and value.
 */
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar, Words } from '#/framework/components';
import { AppConfig } from '#/framework/core/config';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';

/** 平台资质 */
export default page({
  // The name is the React key, so it must differ from entry to entry.
  render: () => (
    <>
      <MbNavigationBar title="平台资质" />
      <Card listed style={styles.card}>
        {AppConfig.qualifications.map(({ name, value }: Record<string, string>) => (
          <View key={name} style={styles.line}>
            <Words quiet>{name}</Words>
            <Words>{value}</Words>
          </View>
        ))}
      </Card>
    </>
  ),
});

/**
 * A value too long to fit beside its name wraps to the line below, and columnGap keeps the two
 * apart.
 */
const styles = StyleSheet.create({
  card: { gap: 20 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});
