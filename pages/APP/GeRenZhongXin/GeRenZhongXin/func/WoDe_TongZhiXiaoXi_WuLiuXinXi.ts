import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  onPress_rxov3Rwk({ data }) {
    return this.MbPushData_ItNulyvA.push({ FDDH: data.FNUMBER });
  },
});
