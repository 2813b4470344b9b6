/*
 * Splits the records of a list into sections and lays these out as one flat run of lines, the
 * first line of each section carrying its heading. The sections are worked out from the current
 * records at each use, so drawing and scrolling share no stored grouping. Scrolling counts lines
 * by the same rule as the layout, so the two must change together.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import type { Line } from '#/framework/components/list/Lines';
import { MbListView } from '#/framework/components/list/MbListView';
import type { ListRecord } from '#/framework/components/list/records';
import { sectionsByField, sectionsOfTree, type Section, type TreeFields } from '#/framework/components/list/sections';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

interface SectionProps {
  /** The field whose value heads a section … */
  groupField?: string;
  /** … or a tree of which the upper rows do. */
  tree?: TreeFields;
  sectionTitle?: (section: Section) => string;
  sectionTitleStyle?: StyleProp<TextStyle> | ((section: Section) => StyleProp<TextStyle>);
  /** Draws a heading in place of the title. */
  renderCustomSectionHeader?: (section: Section) => ReactNode;
}

interface Location {
  sectionIndex: number;
  itemIndex?: number;
  animated?: boolean;
  /** The distance from the upper edge at which the row comes to stand. */
  viewOffset?: number;
}

/** A list under headings. */
export class MbSectionList extends MbListView<SectionProps> {
  private get sections() {
    const { groupField, tree } = this.props;
    // A tree wins over `groupField` when both are given.
    return tree ? sectionsOfTree(this.records, tree) : sectionsByField(this.records, groupField);
  }

  getRows() {
    return this.sections;
  }

  scrollToLocation({ sectionIndex, itemIndex = 0, animated, viewOffset }: Location) {
    // A heading without rows takes a line, too.
    const before = this.sections.slice(0, sectionIndex).map(({ data }) => data.length || 1);
    this.lines.current?.scrollToLine(before.reduce((sum, lines) => sum + lines, itemIndex), animated, viewOffset);
  }

  protected toLines(): Line<ListRecord>[] {
    let place = 0;
    return this.sections.flatMap((section) => {
      const heading = this.renderHeading(section);
      // The line has no row, so `place` stays: sections of 2, 0 and 3 rows get the indexes 0, 1,
      // then 2 for the bare heading, then 2, 3, 4.
      if (!section.data.length) return { rows: [], index: place, heading };
      return section.data.map((record, index) => ({ rows: [record], index: place++, heading: !index && heading }));
    });
  }

  private renderHeading(section: Section) {
    const { sectionTitle, sectionTitleStyle, renderCustomSectionHeader } = this.props;
    if (renderCustomSectionHeader) return renderCustomSectionHeader(section);
    const style = typeof sectionTitleStyle === 'function' ? sectionTitleStyle(section) : sectionTitleStyle;
    // An empty title falls back to the section's key, as a missing one does.
    return (
      <Text
        accessibilityRole="header"
        style={[styles.heading, { fontSize: DefaultTheme.getSize('font-size-normal') }, style]}
      >
        {sectionTitle?.(section) || section.key}
      </Text>
    );
  }
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 12, paddingVertical: 6, color: '#666' },
});
