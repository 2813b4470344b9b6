import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { ActionBar, type ActionBarProps } from './articles/ActionBar';
import { articleWays } from './articles/articleWays';

/** 文章操作栏组件: the bar under an article under its own address. */
export default page<PageWith<{ props: ActionBarProps }>>({
  pushes: articleWays,

  render() {
    return <ActionBar {...this.props} />;
  },
});
