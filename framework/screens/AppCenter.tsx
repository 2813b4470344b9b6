/*
 * Shows the member's functions as groups of icons and opens the one that is pressed. Mounting
 * loads the menu and the member's posts side by side, and both end in the page's state, from which
 * `render` draws. A press goes to `openEntry`, which chooses the way to open by the entry's type.
 * Choosing another post switches it on the server, renews the user info of the session and then
 * loads menu and posts again.
 */
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { PressArea } from '#/framework/components/button/PressArea';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { ActionSheet } from '#/framework/components/picker/ActionSheet';
import { Picture } from '#/framework/components/picture/Picture';
import { uriconfig } from '#/framework/core/config';
import { pictureUrl } from '#/framework/core/files/attachment';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import { UsUtils } from '#/framework/core/session';
import { answered, MbInterface } from '#/framework/function/MbInterface';
import { getUserMenu, type MenuItem } from '#/framework/function/userMenu';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';

/** An office that the member holds, in an organisation. */
interface Post {
  /**
   * Identifies the post: it is compared with the session's user info to find the current one, and
   * sent to the server for a switch.
   */
  fbzid: string;
  forgname?: string;
  fdeptname?: string;
  frolename?: string;
}

type AppCenterPage = PageWith<{
  props: { numColumns?: number; size?: number };
  /**
   * `groups` is missing until a menu has come, and the placeholder is drawn meanwhile; an empty
   * array means that the menu came without functions, which gives the hint. `hasFailed` therefore
   * shows only as long as there are no groups.
   */
  state: { groups?: MenuItem[]; hasFailed?: boolean; posts?: Post[] };
}>;

/** The functions that the member's roles allow, in groups. */
export default page<AppCenterPage>({
  look: { pageBackgroundColor: '#f5f5f7' },
  handlers: handlers<AppCenterPage>({
    __didMount_AppCenter() {
      // Each load deals with its own failed request, so a menu that fails does not keep the posts
      // from appearing, nor the other way round.
      return Promise.all([loadMenu(this), loadPosts(this)]);
    },
  }),

  // The list's `end` runs after a failed refresh as well, because `loadMenu` turns a failed
  // request into state instead of rejecting. The switch needs at least two posts, as there is
  // nothing to choose from with one.
  render() {
    const { groups, hasFailed, posts = [] } = this.state;
    // With the defaults an entry takes 100 / 4 = 25% of the row, and the icon shown in place of a
    // picture is 0.75 * 48 = 36 high.
    const { numColumns = 4, size = 48 } = this.props;
    const refresh = { title: t('common_refresh'), icon: { type: 'ii', name: 'refresh' }, onPress: () => void loadMenu(this) };
    return (
      <>
        <MbNavigationBar title={t('AppCenter_title')} rightItems={[refresh]} />
        {posts.length > 1 && <PostSwitch posts={posts} onChoose={(post) => takePost(this, post)} />}
        {groups ? (
          <MbScrollView enableRefresh onRefresh={(end) => void loadMenu(this).then(end)}>
            {!groups.length && (
              <Words quiet style={styles.empty}>
                {t('AppCenter_hintEmpty')}
              </Words>
            )}
            {groups.map((group) => (
              <View key={group.fresguid} style={styles.group}>
                <Words strong>{group.fresname}</Words>
                <View style={styles.entries}>
                  {group.children?.map((entry) => (
                    <PressArea key={entry.fresguid} onPress={() => openEntry(this, entry)} style={[styles.entry, { width: `${100 / numColumns}%` }]}>
                      <View style={[styles.icon, { width: size, height: size }]}>
                        <Picture
                          source={pictureUrl(entry.fappiconclass)}
                          resizeMode="contain"
                          ground="white"
                          placeholder={<Icon5 type="fa" name="connectdevelop" size={0.75 * size} color={entry.ficoncolor} />}
                        />
                      </View>
                      <Words size="small" numberOfLines={2} style={styles.name}>
                        {entry.fresname}
                      </Words>
                    </PressArea>
                  ))}
                </View>
              </View>
            ))}
          </MbScrollView>
        ) : (
          <PagePlaceholder failure={hasFailed ? t('Page_dataQueryError') : undefined} retry={() => void loadMenu(this)} />
        )}
      </>
    );
  },
});

function PostSwitch({ posts, onChoose }: { posts: Post[]; onChoose: (post: Post) => unknown }) {
  // Read from the session at each drawing and not kept in state, so the new post appears with the
  // next `setState` after `takePost` has replaced the user info.
  const { fbzid, forgname } = UsUtils.userInfo ?? {};
  const choose = () =>
    ActionSheet.alert('岗位', null, posts.map((post) => {
      // Missing parts leave no stray dash: without a department, role 'Clerk' and id '7' give
      // 'Clerk-7'.
      const place = [post.fdeptname, post.frolename, post.fbzid].filter(Boolean).join('-');
      const isOwn = post.fbzid === fbzid;
      return {
        text: `${post.forgname}\n${place}${isOwn ? ' ✓' : ''}`,
        titleStyle: isOwn && { color: DefaultTheme.themeColor },
        onPress: () => onChoose(post),
      };
    }));
  return (
    <PressArea onPress={choose} style={styles.post}>
      <Words>{`岗位：${forgname ?? ''}（${fbzid ?? ''}）`}</Words>
      <Icon5 type="ii" name="chevron-down" size={16} color="#666" />
    </PressArea>
  );
}

/** Loads the menu. Groups that are shown stay when that fails. */
async function loadMenu(page: AppCenterPage) {
  // Takes an earlier failure off the placeholder while the new attempt runs.
  page.setState({ hasFailed: false });
  const reply = await getUserMenu().catch(() => undefined);
  // A rejected request has left `reply` undefined, so it takes the same path as an answer with a
  // status other than 200.
  page.setState(reply?.status === 200 ? { groups: reply.sortedDataPack } : { hasFailed: true });
}

async function loadPosts(page: AppCenterPage) {
  const reply = await request({ url: `${uriconfig.serverUrl}/sys/user/detail-list`, method: 'POST', ignoreError: true }).catch(() => undefined);
  // An empty or failed answer leaves the posts as they were. On the first load that means none,
  // and the switch stays hidden.
  if (reply?.dataPack?.length) page.setState({ posts: reply.dataPack });
}

/** Another post has other functions, and signs differently. */
async function takePost(page: AppCenterPage, { fbzid }: Post) {
  // The order matters: the user details are asked for only after the switch, to describe the new
  // post, and they are stored before the reloads make the page draw again. If the switch or the
  // details fail, the rest is skipped and the old menu stays.
  await page.whileBusy(async () => {
    await request({ url: `${uriconfig.serverUrl}/sys/user/switch-bz`, method: 'POST', data: { bzid: fbzid } });
    UsUtils.userInfo = (await request({ url: uriconfig.userDetail, method: 'POST' })).dataPack;
    await Promise.all([loadMenu(page), loadPosts(page)]);
  });
}

function openEntry(page: AppCenterPage, { frestype, fresurl, fresname }: MenuItem) {
  // Without an address no type can be opened, so this is settled before the type is looked at.
  if (!fresurl) return refuse(t('AppCenter_hintCanNotOpenFunc'));
  // Has the signature of `answered` and can be used in its place, but keeps the page busy until
  // the answer is there.
  const busy: typeof answered = (open) => page.whileBusy(() => answered(open));
  /** A member who has gone to another page meanwhile stays there. */
  const navigate = (screen: string, params: object) => page.getTopPage().isFocused && page.navigate(screen, params);
  switch (frestype) {
    case 'flow':
      // Three outcomes: a page to go to, a refusal that has been told already, or neither. In the
      // last case the reply's error is shown, or the general hint if it has none.
      return busy((answer) => MbInterface.openFlow({ funcPath: fresurl }, answer)).then((reply) => {
        if (reply.page) navigate(reply.page, { flow: reply.flow });
        // Refused and failed requests have been in the message bar already.
        else if (!reply.refusal) refuse(reply.error ?? t('AppCenter_hintCanNotOpenFunc'));
      });
    case 'func':
      // Here a reply with an error stays silent, and the hint is given only when there is neither
      // a page nor an error.
      return busy((answer) => MbInterface.openFunc({ func: fresurl }, answer)).then((reply) => {
        if (reply.page) navigate(reply.page, { func: { path: fresurl } });
        else if (!reply.error) refuse(t('AppCenter_hintCanNotOpenFunc'));
      });
    case 'url':
      // The address is known at once, so nothing is asked and the page is not made busy.
      return navigate('WebExplorer', { title: fresname, uri: fresurl });
    case 'sso':
      return MbInterface.openSSO({ url: fresurl, name: fresname });
    default:
      // Also reached by an entry without a type. The message names the type, so that the member
      // can report it.
      return refuse(t('AppCenter_hintCanNotOpenType', { type: frestype }));
  }
}

const styles = StyleSheet.create({
  group: { gap: 12, marginHorizontal: 12, marginTop: 12, padding: 16, borderRadius: 12, backgroundColor: 'white' },
  entries: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  entry: { alignItems: 'center', gap: 6, minHeight: 80 },
  icon: { alignItems: 'center', justifyContent: 'center' },
  name: { textAlign: 'center' },
  post: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, minHeight: 44, backgroundColor: 'white' },
  empty: { marginTop: 80, textAlign: 'center' },
});
