/*
 * Draws days in rows of weeks and keeps one of them chosen. Both controls are thin covers around
 * `Days`, which holds that day and passes each choice up through `onChange`, where it is fired as
 * `onDateChanged`. There is no separate state for the page shown: the weeks, the month in the head
 * and the marks all follow from the chosen day. Turning a page, by arrow or swipe, therefore means
 * choosing a day a week or a month away. Days are strings such as "2027-01-31" throughout,
 * compared and cut as text.
 */
import { useMemo, useRef, useState, type ReactNode } from 'react';
import { PanResponder, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { addDays, addMonths, weekOf, weeksOfMonth } from '#/framework/components/time/days';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { Control } from '#/framework/runtime/page/Control';

interface CalendarProps {
  /** Gets the day, such as "2027-01-31", whenever another one is chosen, also by turning pages. */
  onDateChanged?: (day: string) => void;
}

interface MbCalendarProps extends CalendarProps {
  /** "week" shows one week at a time. */
  type?: 'week' | 'month';
  style?: StyleProp<ViewStyle>;
}

/** A month, or a week, of days to choose from. */
export class MbCalendar extends Control<MbCalendarProps> {
  render() {
    const { type, style } = this.props;
    // Any `type` other than "week", also none, gives the month.
    return <Days isWeek={type === 'week'} hasHead style={style} onChange={(day) => this.fire('onDateChanged', day)} />;
  }
}

interface MbWeekCalendarProps extends CalendarProps {
  /** The page's own look of a day. */
  dayComponent?: (day: { day: string; isChosen: boolean }) => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One week, without a head. */
export class MbWeekCalendar extends Control<MbWeekCalendarProps> {
  render() {
    const { dayComponent, style } = this.props;
    return <Days isWeek draw={dayComponent} style={style} onChange={(day) => this.fire('onDateChanged', day)} />;
  }
}

/**
 * The columns begin with Sunday, so the weeks from `weekOf` and `weeksOfMonth` have to begin there
 * too, or days stand under the wrong name.
 */
const weekdays = ['日', '一', '二', '三', '四', '五', '六'];
const today = () => DateFunc.now().slice(0, 10);

interface DaysProps {
  isWeek?: boolean;
  hasHead?: boolean;
  draw?: MbWeekCalendarProps['dayComponent'];
  style?: StyleProp<ViewStyle>;
  onChange: (day: string) => void;
}

function Days({ isWeek, hasHead, draw, style, onChange }: DaysProps) {
  // Today is chosen at first without a call of `onChange`, so a page that needs a day at once must
  // not wait for the event.
  const [chosen, setChosen] = useState(today);
  // Every way to a new day goes through here, so that the state and the page agree. A press on the
  // day already chosen is reported again.
  const choose = (day: string) => {
    setChosen(day);
    onChange(day);
  };
  const leaf = (step: 1 | -1) => choose(isWeek ? addDays(chosen, 7 * step) : addMonths(chosen, step));
  const swiping = useSwipe(leaf);
  const weeks = isWeek ? [weekOf(chosen)] : weeksOfMonth(chosen);
  // The first seven characters, "2027-01" of "2027-01-31", serve as the title and as the test for
  // days of other months.
  const month = chosen.slice(0, 7);
  const unit = isWeek ? '周' : '月';
  return (
    <View {...swiping} style={[styles.calendar, style]}>
      {hasHead && (
        <View style={styles.row}>
          <Arrow name="chevron-back" label={`上一${unit}`} onPress={() => leaf(-1)} />
          <Words size="medium" strong>
            {month}
          </Words>
          <Arrow name="chevron-forward" label={`下一${unit}`} onPress={() => leaf(1)} />
        </View>
      )}
      <View style={styles.row}>
        {weekdays.map((name) => (
          <Words key={name} size="small" quiet style={styles.weekday}>
            {name}
          </Words>
        ))}
      </View>
      {weeks.map((week) => (
        <View key={week[0]} style={styles.row}>
          {week.map((day) => {
            const isChosen = day === chosen;
            // Such days are only drawn quieter. They can be pressed, and the view then moves to
            // their month. A week may span two months, so there no day is set apart.
            const isOther = !isWeek && !day.startsWith(month);
            return (
              <PressArea key={day} accessibilityLabel={day} aria-pressed={isChosen} onPress={() => choose(day)} style={styles.cell}>
                {draw ? (
                  draw({ day, isChosen })
                ) : (
                  <View style={[styles.day, isChosen && { backgroundColor: DefaultTheme.themeColor }]}>
                    <Words color={isChosen ? 'white' : day === today() ? DefaultTheme.themeColor : undefined} quiet={isOther}>
                      {Number(day.slice(8))}
                    </Words>
                  </View>
                )}
              </PressArea>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const Arrow = ({ name, label, onPress }: { name: string; label: string; onPress: () => void }) => (
  <PressArea accessibilityLabel={label} onPress={onPress} style={styles.arrow}>
    <Icon5 type="ii" name={name} size={20} color="#666" />
  </PressArea>
);

/** Turns the page on a swipe to the side. Other movements are left to the views around. */
function useSwipe(leaf: (step: 1 | -1) => void) {
  // The responder below is made once and would keep the `leaf` of the first drawing, with the day
  // chosen then. Through this ref it finds the latest one, so a second swipe goes on from where
  // the first arrived.
  const latest = useRef(leaf);
  latest.current = leaf;
  return useMemo(
    () =>
      PanResponder.create({
        // Takes the touch over only when it goes clearly sideways: 40 across and 10 down will do,
        // 40 across and 25 down is left to a scrolling view.
        onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > 20 && Math.abs(dx) > 2 * Math.abs(dy),
        onPanResponderRelease: (_event, { dx }) => {
          // A swipe of 50 or less turns nothing, though the touch was taken. Moving to the left,
          // such as by -60, leads to the next page.
          if (Math.abs(dx) > 50) latest.current(dx < 0 ? 1 : -1);
        },
      }).panHandlers,
    [],
  );
}

const styles = StyleSheet.create({
  calendar: { paddingHorizontal: 8, paddingVertical: 4, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  weekday: { flex: 1, textAlign: 'center' },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  day: { minWidth: 34, minHeight: 34, alignItems: 'center', justifyContent: 'center', borderRadius: 17 },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
