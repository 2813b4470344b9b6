import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, Text } from 'react-native';
import { PressArea } from '#/framework/components/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import type { Row } from '#/framework/data/entity';
import { Colors } from '#/framework/runtime/cm';
import { Icon5 } from '#/framework/runtime/Icon5';

export interface LookupListProps {
  load: () => Promise<Row[]>;
  /** The field that names a row. */
  label: string;
  /** The name of the present choice. */
  value?: string;
  /** Called once. */
  choose: (row: Row) => void;
}

/** The rows from which a field takes its value. */
export function LookupList({ load, label, value, choose }: LookupListProps) {
  const [rows, setRows] = useState<Row[] | 'failed'>();
  const isChosen = useRef(false);
  const fontSize = DefaultTheme.getSize('font-size-medium');

  useEffect(() => {
    if (rows) return;
    let here = true;
    const show = (loaded: Row[] | 'failed') => here && setRows(loaded);
    load().then(show, () => show('failed'));
    return () => void (here = false);
  }, [rows]);

  if (!rows) return <ActivityIndicator color={DefaultTheme.themeColor} style={styles.alone} />;
  if (rows === 'failed') {
    return (
      <PressArea onPress={() => setRows(undefined)} style={styles.alone}>
        <Text allowFontScaling={false} style={{ color: DefaultTheme.themeColor, fontSize }}>
          {t('common_refresh')}
        </Text>
      </PressArea>
    );
  }
  return (
    <FlatList
      contentContainerStyle={styles.list}
      data={rows}
      keyExtractor={(_, index) => String(index)}
      ListEmptyComponent={<Text style={[styles.alone, styles.none]}>{t('common_nodata')}</Text>}
      renderItem={({ item }) => (
        <PressArea
          onPress={() => {
            if (isChosen.current) return;
            isChosen.current = true;
            choose(item);
          }}
          style={styles.row}
        >
          <Text allowFontScaling={false} style={[styles.name, { fontSize }]}>
            {item[label]}
          </Text>
          {item[label] === value && <Icon5 type="ii" name="checkmark" size={18} />}
        </PressArea>
      )}
    />
  );
}

const styles = StyleSheet.create({
  alone: { minHeight: 120, alignItems: 'center', justifyContent: 'center' },
  none: { lineHeight: 120, color: '#999', textAlign: 'center' },
  list: { paddingHorizontal: 16, paddingBottom: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    gap: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.lineColor,
  },
  name: { flexShrink: 1, color: '#222' },
});
