import type { ReactNode } from 'react';
import type { DataProps, MbDataComponent } from '#/framework/components/MbDataComponent';

export interface TextSource extends DataProps {
  /** Makes the shown text of a value. Texts without a `value` or a binding are shown as they are. */
  exps?: (value: any) => ReactNode;
  /** The control's own words, shown until it has a value. */
  children?: ReactNode;
}

type Valued = Pick<MbDataComponent, 'isBound' | 'hasRecord' | 'getShownValue' | 'state'> & { readonly props: TextSource };

/** The content of a text control. */
export function textOf(control: Valued): ReactNode {
  const { value, exps = (text: ReactNode) => text, children } = control.props;
  if (value !== undefined) return exps(value || value === 0 ? value : children);
  if (control.isBound) return control.hasRecord || control.state.value ? exps(control.getShownValue()) : '';
  return 'value' in control.state ? control.state.value : children;
}
