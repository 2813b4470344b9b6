import { HeadBar } from '#/pages/shared/layout/HeadBar';

/** Opened within the app, such a page stands below a bar that says the same. */
const isInApp = 'ReactNativeWebView' in globalThis;

/** The head of a page that friends open in their browser: nothing lies below it. */
export const BrowserHead = ({ title }: { title: string }) => (isInApp ? null : <HeadBar title={title} leftItems={[]} />);
