/** Until every page names what it keeps. */
export type Unnamed = any;

declare module '#/framework/runtime/page/PageServices' {
  // eslint-disable-next-line no-unused-vars
  interface PageServices<Props, State> {
    [member: string]: any;
  }
}
