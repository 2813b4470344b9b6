import { Component, type ReactNode } from 'react';
import { Fade } from '#/framework/runtime/layout/Fade';
import { Cover } from '#/framework/runtime/layout/SafeArea';
import { Mask } from '#/framework/runtime/overlays/Mask';

const places = new Map([
  ['top', 'flex-start'],
  ['center', 'center'],
] as const);

interface PopState {
  content?: ReactNode;
  hidden: boolean;
  location: string;
  backgroundColor: string;
}

/** The layer that a page draws over itself: one view at a time, on a dimmed ground. A tap beside it closes it. */
export class MbPopContainer extends Component<{}, PopState> {
  state: PopState = { hidden: true, location: 'bottom', backgroundColor: '#1113' };

  /** At the 'top', in the 'center' or, in every other case, at the bottom. */
  showWithContent(content: ReactNode, location = 'bottom') {
    this.setState({ content, location, hidden: false });
  }

  show() {
    this.setState({ hidden: false });
  }

  get isShowing() {
    return !this.state.hidden;
  }

  dismiss = () => this.setState({ content: undefined, hidden: true });

  setBackgroundColor(backgroundColor: string) {
    this.setState({ backgroundColor });
  }

  render() {
    const { content, hidden, location, backgroundColor } = this.state;
    const justifyContent = places.get(location as 'top') ?? 'flex-end';
    return (
      <Cover>
        <Fade visible={!hidden} style={{ flex: 1 }}>
          <Mask onPress={this.dismiss} style={{ backgroundColor, justifyContent }}>
            {content}
          </Mask>
        </Fade>
      </Cover>
    );
  }
}
