import { Component } from 'react';
import { attend } from '#/framework/runtime/overlays/Alert5';
import { handlerName } from '#/framework/runtime/page/handlers';
import { HolderContext, type Holder } from '#/framework/runtime/page/holder';

let count = 0;

/**
 * Base of everything that a page or a list row knows by id. Mounted, it is the holder's member of that name;
 * `fire('onPress')` runs its own `onPress`, else the page's handler 'onPress_<the end of the id>'.
 */
export class Control<Props = {}, State = {}> extends Component<Props & { id?: string; dataset?: string }, State> {
  static contextType = HolderContext;
  declare context: Holder | null;
  private ownId?: string;

  get holder() {
    return this.context;
  }

  get page() {
    return this.context?.page;
  }

  /** Data sets find their controls by id: one that nobody has named gets a name on the page. */
  get id(): string {
    return this.props.id ?? (this.ownId ??= `unnamed_${++count}`);
  }

  private get knownTo() {
    return this.props.id ? this.holder : this.props.dataset && this.page;
  }

  componentDidMount() {
    if (this.knownTo) this.knownTo[this.id] = this;
  }

  componentWillUnmount() {
    if (this.isHeld) delete this.knownTo[this.id];
  }

  /** Whether the holder's member of that name is this control. Another one may have taken the name meanwhile. */
  protected get isHeld() {
    return this.knownTo?.[this.id] === this;
  }

  private ownHandler(event: string) {
    return (this.props as Record<string, any>)[event];
  }

  /** Whether anything happens when it fires this event. */
  handles(event: string) {
    const { id } = this.props;
    return !!(this.ownHandler(event) || (id && this.page?.hasHandler(handlerName(event, id))));
  }

  fire(event: string, ...args: any[]) {
    const { id } = this.props;
    const own = this.ownHandler(event);
    return own ? attend(() => own(...args)) : id && this.holder?.raise(event, id, ...args);
  }
}
