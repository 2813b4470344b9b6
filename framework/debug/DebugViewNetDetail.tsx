/*
 * Shows one logged request as two blocks that can be folded, first what was sent and then the
 * response or the error. The entry arrives in `route.params.data`, where DebugViewNet puts it, so
 * the screen cannot be opened without it.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { MbCollapse } from '#/framework/components/box/MbCollapse';
import type { NetLogEntry } from '#/framework/core/RequestLog';
import type { PanelScreenProps } from '#/framework/debug/DebugPanel';
import { Words } from '#/framework/runtime/layout/Words';

/** One exchange in full. */
export function DebugViewNetDetail({ route }: PanelScreenProps) {
  const { header, response, error }: NetLogEntry = route.params.data;
  return (
    <ScrollView contentContainerStyle={styles.view}>
      <Members title="Request" of={header} weighty="data" />
      <Members title={error ? 'Error' : 'Response'} of={response ?? error} weighty="dataPack" />
    </ScrollView>
  );
}

/**
 * With neither a response nor an error, `of` is undefined, and its default makes the block empty
 * where `Object.entries` would throw. `weighty` names the one member whose label stands out in
 * blue.
 */
const Members = ({ title, of = {}, weighty }: { title: string; of?: Record<string, any>; weighty: string }) => (
  <MbCollapse open title={title} headerHeight={44}>
    {Object.entries(of).map(([name, value]) => (
      <Words key={name} selectable size="small" color="#999">
        <Words size="small" color={name === weighty ? 'rgb(39,73,248)' : 'gray'}>{`${name}: `}</Words>
        {formatJSONString(value)}
      </Words>
    ))}
  </MbCollapse>
);

/** Shows only the end of tokens: they are secrets, on a developer's picture of the screen as well. */
const masked = (name: string, value: unknown) =>
  /^(token|Authorization)$/.test(name) && typeof value === 'string' && value.length > 6 ? `***${value.slice(-6)}` : value;

const formatJSONString = (value: unknown) => JSON.stringify(value, masked, 2);

const styles = StyleSheet.create({ view: { padding: 10 } });
