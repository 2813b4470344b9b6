import { Component } from 'react';
import { handlerName } from '#/framework/runtime/page/handlers';
import { HolderContext, type Holder } from '#/framework/runtime/page/holder';

/**
 * Base of everything that a page or a list row knows by id. Mounted, it is the holder's member of that name;
 * `fire('onPress')` runs its own `onPress`, else the handler 'onPress_<the last eight characters of the id>'.
 */
export class Control<Props = {}, State = {}> extends Component<Props & { id?: string }, State> {
  static contextType = HolderContext;
  declare context: Holder | null;

  get holder() {
    return this.context;
  }

  get page() {
    return this.context?.page;
  }

  componentDidMount() {
    const { id } = this.props;
    if (id && this.holder) this.holder[id] = this;
  }

  componentWillUnmount() {
    const { id } = this.props;
    // Another control may have taken the name meanwhile.
    if (id && this.holder?.[id] === this) delete this.holder[id];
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
    return own ? own(...args) : id && this.holder?.callEventFunc(handlerName(event, id), ...args);
  }
}
