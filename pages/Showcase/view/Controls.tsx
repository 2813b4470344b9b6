/*
 * Draws a bar of five tabs and nothing else; each tab names its page by a string, so the pages are
 * not imported here.
 */
import { MbTabBar } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';

/**
 * Fixes the type at 'ii', so that a tab gives just a name: icon('list-outline') becomes { type:
 * 'ii', name: 'list-outline' }.
 */
const icon = (name: string) => ({ type: 'ii', name });

/** 控件: what pages are drawn with, bound to sample data. A good place to copy from. */
export default page({
  look: { useSafeArea: false },
  render: () => (
    <MbTabBar
      id="MbTabBar_showcase"
      tabs={[
        { id: 'MbTabBarItem_displays', title: '展示', icon: icon('image-outline'), page: 'Display' },
        { id: 'MbTabBarItem_controls', title: '操作', icon: icon('hand-left-outline'), page: 'Actions' },
        { id: 'MbTabBarItem_theLists', title: '列表', icon: icon('list-outline'), page: 'Lists' },
        { id: 'MbTabBarItem_theForms', title: '表单', icon: icon('create-outline'), page: 'Fields' },
        { id: 'MbTabBarItem_moreOnes', title: '更多', icon: icon('ellipsis-horizontal'), page: 'More' },
      ]}
    />
  ),
});
