import { handlers } from '#/framework/runtime/page/handlers';
import { occasions } from './occasions';

export default handlers({
  /** One of the designs: the next page shows it alone. */
  onPress_nJiVjJPG({ data: { FNUMBER, Ftype } }) {
    const pageType = occasions.findIndex(({ theme }) => theme === Ftype);
    if (pageType >= 0) return this.MbPushData_XtvvvKlB.push({ FNUMBER, types: '列表下推', pageType });
  },
});
