/*
 * Draws HTML as native views. RichText has the text read into nodes and laid out as blocks, and
 * Blocks picks a view for each, calling itself for the blocks inside items, quotes and table
 * cells. Addresses from the text pass through `full` or `linked` before they are loaded or opened.
 * Two views keep state of their own: a picture its natural size, a table the width it has to fill.
 */
import { useMemo, useState } from 'react';
import { Platform, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Strip } from '#/framework/components/list/Strip';
import { MbVideo } from '#/framework/components/picture/MbVideo';
import { Picture } from '#/framework/components/picture/Picture';
import { blocksOf, type Block, type Cell } from '#/framework/components/richText/blocks';
import { AppConfig, uriconfig } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { parseHtml } from '#/framework/core/html';
import { Colors } from '#/framework/runtime/navigation/cm';
import { alertFailure } from '#/framework/runtime/overlays/Alert5';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';
import { openAddress } from '#/platform/linking';

interface RichTextProps {
  /** HTML or plain text. Anybody may have written it. */
  html?: string | null;
  style?: StyleProp<ViewStyle>;
  /** The style of words that have none in the text itself. */
  textStyle?: TextStyle;
}

/** Shows HTML as content of the app's own: texts, pictures, videos, lists and tables. */
export function RichText({ html, style, textStyle }: RichTextProps) {
  // `textStyle` comes last and can replace both defaults. Headings and relative sizes in the HTML
  // are reckoned from the font size that results.
  const look = { color: '#333', fontSize: DefaultTheme.grown(15), ...textStyle };
  // `look` is a new object on each render, so its JSON is compared instead. With the object itself
  // as a dependency the HTML would be read again every time.
  const blocks = useMemo(() => blocksOf(parseHtml(html ?? ''), look), [html, JSON.stringify(look)]);
  return (
    <View style={style}>
      <Blocks blocks={blocks} />
    </View>
  );
}

const Blocks = ({ blocks }: { blocks: Block[] }) =>
  blocks.map((block, index) => {
    // A kind without a case here would draw nothing.
    switch (block.kind) {
      case 'text':
        return <Paragraph key={index} {...block} />;
      case 'picture':
        return <RichPicture key={index} {...block} />;
      case 'video':
        return <RichVideo key={index} {...block} />;
      case 'rule':
        return <View key={index} style={styles.rule} />;
      case 'item': {
        const [first] = block.blocks;
        // The marker takes the size of the item's first words and the line factor of Paragraph, to
        // stand level with them: 20 gives a line of 32. An item that is empty or starts with a
        // picture or another list falls back to 15.
        const fontSize = (first?.kind === 'text' && first.runs[0]?.style.fontSize) || 15;
        return (
          <View key={index} style={styles.item}>
            <Text style={[styles.marker, { fontSize, lineHeight: 1.6 * fontSize }]}>{block.marker}</Text>
            <View style={styles.rest}>
              <Blocks blocks={block.blocks} />
            </View>
          </View>
        );
      }
      case 'quote':
        return (
          <View key={index} style={styles.quote}>
            <Blocks blocks={block.blocks} />
          </View>
        );
      case 'table':
        return <Table key={index} rows={block.rows} />;
    }
  });

function Paragraph({ runs, align }: Extract<Block, { kind: 'text' }>) {
  // The tallest run sets the height of all lines: sizes 15 and 21 give 33.6. A text block has at
  // least one run, or the maximum would be -Infinity. Tags and inline styles set no `lineHeight`,
  // so one can only come from `textStyle`.
  const lineHeight = Math.max(...runs.map(({ style }) => style.lineHeight ?? style.fontSize! * 1.6));
  return (
    <Text selectable style={[styles.paragraph, { textAlign: align, lineHeight }]}>
      {runs.map(({ text, style: { lineHeight: _ofAll, ...look }, href }, index) => (
        <Text
          key={index}
          {...(href && { accessibilityRole: 'link', onPress: () => openAddress(linked(href)).catch(alertFailure) })}
          style={[look, !!href && { color: DefaultTheme.themeColor }]}
        >
          {text}
        </Text>
      ))}
    </Text>
  );
}

/** A link to one of the app's own screens opens within the app. A phone's browser would start the app anew. */
const linked = (address: string) =>
  Platform.OS !== 'web' && address.startsWith('/?open=') ? `${AppConfig.appLink}${address}` : full(address);

/** Adds the server's name, which texts written for its own pages leave out. */
function full(address: string) {
  // Has to come before the next test, which such an address would pass too and get the server's
  // name in front of its own.
  if (address.startsWith('//')) return `https:${address}`;
  return address.startsWith('/') ? `${uriconfig.serverUrl}${address}` : address;
}

function RichPicture({ url, width, height }: Extract<Block, { kind: 'picture' }>) {
  const [natural, setNatural] = useState<{ width: number; height: number }>();
  const uri = full(url);
  // The loaded picture's own proportions win over the given ones. Until then 300 by 200 gives 1.5,
  // and so does a width in percent or a missing height, for want of anything better.
  const ratio = natural ? natural.width / natural.height : typeof width === 'number' && height ? width / height : 1.5;
  return (
    <PressArea
      accessibilityLabel="图片"
      activeOpacity={1}
      onPress={() => SiblingModal.showImageViewer([{ url: uri }])}
      style={[styles.media, { width: width ?? natural?.width ?? '100%', aspectRatio: ratio }]}
    >
      <Picture source={uri} onLoad={setNatural} />
    </PressArea>
  );
}

function RichVideo({ url, width, height, element: { attributes } }: Extract<Block, { kind: 'video' }>) {
  const aspectRatio = typeof width === 'number' && height ? width / height : 16 / 9;
  // These attributes count by being there, whatever their value: a bare `controls` is enough.
  const hasControls = 'controls' in attributes;
  return (
    <View style={[styles.media, { width: width ?? '100%', aspectRatio }]}>
      <MbVideo
        url={full(url)}
        poster={attributes.poster && full(attributes.poster)}
        muted={'muted' in attributes}
        repeat={'loop' in attributes}
        autoplay={'autoplay' in attributes}
        showPlayButton={hasControls}
        showFullScreenButton={hasControls}
        showProgressTime={hasControls}
      />
    </View>
  );
}

/** A table. If it is wider than the screen, it scrolls sideways. */
function Table({ rows }: { rows: Cell[][] }) {
  // The width of the strip, 0 until it has been laid out. Until then the columns alone decide how
  // wide the table is.
  const [width, setWidth] = useState(0);
  // The widest row counts, with its spans added up: cells spanning 2 and 1 make 3 columns, so at
  // least 216 points. On a strip of 300 the table fills the 300. The 1 at the end keeps a table
  // without rows from giving -Infinity.
  const columns = Math.max(...rows.map((row) => row.reduce((sum, { span }) => sum + span, 0)), 1);
  return (
    <Strip
      showsHorizontalScrollIndicator
      bounces={false}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.table}
    >
      <View style={{ width: Math.max(width, columns * 72) }}>
        {rows.map((row, index) => (
          <View key={index} style={[styles.row, index > 0 && styles.lineAbove]}>
            {row.map(({ span, blocks }, column) => (
              <View key={column} style={[styles.cell, { flex: span }, column > 0 && styles.lineBefore]}>
                <Blocks blocks={blocks} />
              </View>
            ))}
          </View>
        ))}
      </View>
    </Strip>
  );
}

const line = StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  paragraph: { marginVertical: 4 },
  media: { maxWidth: '100%', overflow: 'hidden' },
  rule: { height: line, marginVertical: 12, backgroundColor: Colors.lineColor },
  item: { flexDirection: 'row', gap: 8, paddingLeft: 4 },
  marker: { marginVertical: 4, color: '#666' },
  rest: { flex: 1 },
  quote: { marginVertical: 8, paddingLeft: 12, borderLeftWidth: 3, borderLeftColor: Colors.lineColor },
  table: { flexGrow: 0, marginVertical: 8, borderWidth: line, borderColor: Colors.lineColor, borderRadius: 6 },
  row: { flexDirection: 'row' },
  lineAbove: { borderTopWidth: line, borderTopColor: Colors.lineColor },
  lineBefore: { borderLeftWidth: line, borderLeftColor: Colors.lineColor },
  cell: { paddingHorizontal: 8, paddingVertical: 4 },
});
