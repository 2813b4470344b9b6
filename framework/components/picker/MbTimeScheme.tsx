import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DateWheels } from '#/framework/components/picker/DateWheels';
import { PickerSheet } from '#/framework/components/picker/PickerSheet';
import { useClose } from '#/framework/components/picker/sheet';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { timePattern, timeText } from '#/framework/data/values';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';
import { refuse } from '#/framework/runtime/overlays/Alert5';

/** Spans of time by their names. The key is what a query takes: the server knows which days it means. */
export const MbTimeSchemeMap = {
  自定义: 'custom',
  本日: 'today',
  昨日: 'yesterday',
  本周: 'week',
  本月: 'month',
  本季度: 'quarter',
  本年度: 'year',
  近7天: 'days7',
  近28天: 'days28',
  近84天: 'days84',
  近半年: 'halfyear',
  近一年: 'oneyear',
};

interface Span {
  start?: Date;
  end?: Date;
}

interface TimeSchemeProps extends Span {
  title?: string;
  /** The present choice: a key, or the text of a span. */
  value?: unknown;
  /** With 1 the panel opens with the wheels, for a span of the member's own. */
  status?: number;
  /** Gets the key, or the text of a span, and the span's two ends. */
  onSelectValue: (value: string, span: Span) => void;
}

const text = ({ start, end }: Span) =>
  t('MbTimeScheme_showValue', { start: start ? timeText(start) : '', end: end ? timeText(end) : '' });

/** A panel to choose a span of time, by its name or by its two ends. The sheet around it closes with the choice. */
export function MbTimeScheme({ title, value, status, onSelectValue, ...given }: TimeSchemeProps) {
  const [isCustom, setCustom] = useState(status === 1);
  const [span, setSpan] = useState<Span>({ start: given.start, end: given.end });
  const [edited, setEdited] = useState<keyof Span>('start');
  // A wheel that is still turning comes to rest while the sheet slides away, and that choice counts.
  const newest = useRef(span);
  newest.current = span;
  const close = useClose();
  const cancel = () => close();

  if (!isCustom) {
    const choose = (key: string) => (key === 'custom' ? setCustom(true) : close(() => onSelectValue(key, {})));
    return (
      <PickerSheet title={title} cancel={cancel}>
        <ScrollView style={styles.names}>
          {Object.entries(MbTimeSchemeMap).map(([name, key]) => (
            <PressArea key={key} aria-selected={key === value} onPress={() => choose(key)} style={styles.name}>
              <Words size="medium" style={key === value && { color: DefaultTheme.themeColor }}>
                {name}
              </Words>
              {key === value && <Icon5 type="ii" name="checkmark" size={18} />}
              {key === 'custom' && <Icon5 type="ii" name="chevron-forward" size={16} color="#bbb" />}
            </PressArea>
          ))}
        </ScrollView>
      </PickerSheet>
    );
  }

  /** Goes on unless the span is empty or ends before it begins: then it says so. */
  const withSpan = (next: (span: Span) => void) => {
    const { start, end } = newest.current;
    if (!start && !end) return refuse(t('MbTimeScheme_hintStartAndEndEmpty'));
    if (start && end && start >= end) return refuse(t('MbTimeScheme_hintStartGreaterThanEnd'));
    next(newest.current);
  };
  const answer = () => withSpan((chosen) => onSelectValue(text(chosen), chosen));
  return (
    <PickerSheet title={t('MbTimeScheme_customTime')} cancel={cancel} confirm={() => withSpan(() => close(answer))}>
      <View style={styles.ends}>
        {(['start', 'end'] as const).map((end) => (
          <PressArea
            key={end}
            accessibilityRole="tab"
            aria-selected={end === edited}
            onPress={() => setEdited(end)}
            style={[styles.end, end === edited && { borderColor: DefaultTheme.themeColor }]}
          >
            <Words size="small" quiet>
              {t(`MbTimeScheme_${end}`)}
            </Words>
            <Words size="small" style={styles.moment}>
              {span[end] ? timeText(span[end]) : '—'}
            </Words>
          </PressArea>
        ))}
      </View>
      <DateWheels
        key={edited}
        format={timePattern}
        date={span[edited] ?? new Date()}
        onChange={(date) => setSpan({ ...span, [edited]: date })}
      />
    </PickerSheet>
  );
}

const styles = StyleSheet.create({
  names: { flexGrow: 0, flexShrink: 1, height: 330 },
  name: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    marginHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.lineColor,
  },
  ends: { flexDirection: 'row', gap: 12, padding: 12 },
  end: { flex: 1, gap: 4, padding: 10, borderWidth: 1, borderColor: Colors.lineColor, borderRadius: 8 },
  moment: { fontVariant: ['tabular-nums'] },
});
