import { LBSFunc } from '#/framework/function/place/LBSFunc';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { save } from '#/pages/shared/server/save';

export type PublishPage = PageWith<{ state: { city?: string } }>;

export default handlers<PublishPage>({
  __didMount_FaBuWenZhang() {
    // Without a signal or the member's permission the article names no city.
    LBSFunc.getCurrentPosition().then(({ city }) => !this.isRemoved && this.setState({ city }), () => {});
  },

  /** "发布": the save waits for pictures on their way. */
  async onPress_peLxKSO2() {
    const { MbDataSet_Eoh08JFr: articles } = this;
    // An empty form has no record yet. The save needs one to say what is missing.
    const article = articles.getCurModel() ?? articles.add({})![0];
    article.data.Flocation = this.MbCheckBox_DoKuHmLb.isChecked ? this.state.city : undefined;
    await save(this, articles);
    void changed('articles');
    tellDone(this, '发布成功');
  },
});
