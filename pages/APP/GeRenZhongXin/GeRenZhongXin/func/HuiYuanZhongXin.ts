import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { wsJuYM2F } from '../dataset/HuiYuanZhongXin';

export default handlers({
  /** Without a level the whole price is paid. */
  __initPage_HuiYuanZhongXin() {
    Object.assign(this.state, { level: 0, factor: 1 });
  },

  afterload_J0gWbcGa(_reply, [member]: RowOf<typeof wsJuYM2F>[]) {
    if (member) this.setState({ level: member.Flevel ?? 0, factor: member.Fdiscount_UR || 1 });
  },

  onPress_fsTCW8T9({ data }) {
    return this.MbPushData_nUClPcIa.push({ FgoodsId: data.Fid });
  },
});
