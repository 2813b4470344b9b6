import { isInApp } from '#/pages/shared/invitations/getApp';
import { HeadBar } from '#/pages/shared/layout/HeadBar';

/** The head of a page that friends open in a browser, without a way back. Within the app a bar above has the title. */
export const BrowserHead = ({ title }: { title: string }) => (isInApp ? null : <HeadBar title={title} leftItems={[]} />);
