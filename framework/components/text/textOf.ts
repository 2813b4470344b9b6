import type { ReactNode } from 'react';
import type { DataProps, MbDataComponent } from '#/framework/components/MbDataComponent';

export interface TextSource extends DataProps {
  /** Turns the value into what is read. A text without a `value` or a binding shows itself as it is. */
  exps?: (value: any) => ReactNode;
  /** The text's own words, shown until it has others. */
  children?: ReactNode;
}

type Valued = Pick<MbDataComponent, 'isBound' | 'hasRecord' | 'getShownValue' | 'state'> & { readonly props: TextSource };

/** What a text control reads. */
export function textOf(control: Valued): ReactNode {
  const { value, exps = (text: ReactNode) => text, children } = control.props;
  if (value !== undefined) return exps(value || value === 0 ? value : children);
  if (control.isBound) return control.hasRecord || control.state.value ? exps(control.getShownValue()) : '';
  return 'value' in control.state ? control.state.value : children;
}
