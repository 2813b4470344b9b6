/*
 * Searches wallet accounts by phone number and shows what is found in one list per kind, so that
 * one account can be chosen and bound. The confirm key of the input, the search button and pulling
 * down the list all run the same search. The chosen account lives in the page's state, while the
 * handlers and the grouping of the results come from the func file of the same name.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbButton, MbNavigationBar, MbScrollView, MbTextInput } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import type { AccountPage } from '#/pages/shared/wallet/AccountChoice';
import { AccountList } from '#/pages/shared/wallet/AccountList';
import { BindableAccounts } from '../dataset/DianPuShenHe';
import handlers, { foundOf, kinds, search } from '../func/BangDingQianBaoQuBangDing';

/** Pravik银行钱包: finds accounts by their phone number, to bind one. */
export default page<AccountPage>({
  handlers,
  datasets: { MbDataSet_kAR2fGbI: { model: BindableAccounts, fields: { tel: { operate: 'like' } } } },
  pushes: { MbPushData_hNrFYlhJ: { page: 'BangDingZhangHu' } },

  // The refresh hands its end callback to both outcomes of the search, so the pull-down indicator
  // also stops when the search fails.
  render() {
    return (
      <>
        <MbNavigationBar title="Pravik银行钱包" rightItems={[{ id: 'MbNavMenuItem_fWATjQUF', title: '开户' }]} />
        <View style={styles.search}>
          <MbTextInput
            id="MbTextInput_UFLn2Uej"
            icon={{ type: 'ii', name: 'search-outline' }}
            placeholder="请输入手机号"
            keyboardType="phone-pad"
            onConfirm={() => search(this)}
            style={styles.input}
          />
          <MbButton type="solid" title="搜索" onPress={() => search(this)} />
        </View>
        <MbScrollView
          enableRefresh
          onRefresh={(end) => void search(this).then(end, end)}
          contentContainerStyle={styles.content}
        >
          {kinds.map((kind) => {
            // There may be nothing for a kind, hence the optional chaining on the count. Since all
            // lists share the one chosen value in the state, choosing in one list replaces a
            // choice made in another.
            const found = foundOf(this, kind);
            return (
              <AccountList
                key={kind}
                title={kind}
                count={found?.length}
                data={found}
                chosen={this.state.chosen}
                onChoose={(chosen) => this.setState({ chosen })}
              />
            );
          })}
        </MbScrollView>
        <Foot>
          <MainButton id="MbButton_NN9SfvyF" title="绑定钱包" />
        </Foot>
      </>
    );
  },
});

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 12,
    marginTop: 12,
    borderRadius: 24,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
  input: { flex: 1 },
  content: { gap: 12, padding: 12 },
});
