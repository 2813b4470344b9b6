import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { ActionBar, type ActionBarProps } from './articles/ActionBar';
import { articleWays } from './articles/articleWays';

/** 文章操作栏组件: the bar below an article, as a page of its own. */
export default page<PageWith<{ props: ActionBarProps }>>({
  pushes: articleWays,

  render() {
    return <ActionBar {...this.props} />;
  },
});
