import { handlers } from '#/framework/runtime/page/handlers';
import { detailOf } from '#/pages/shared/goods/cardOf';

export default handlers({
  onPress_q6HAMo8T({ data }) {
    return this.MbPushData_Abds9GwV.push(detailOf(data));
  },
});
