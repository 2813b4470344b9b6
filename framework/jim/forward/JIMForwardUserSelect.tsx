/*
 * Lets the member pick where a message goes, from the recent chats, the targets of earlier
 * forwards, or a chat yet to be created. A tap leads straight to `askToForward` until "多选" is
 * pressed; from then on taps on the list collect chats in `chosen`, and the button at the top
 * right sends to all of them. `useTakers` keeps ended and left groups out of the list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/framework/components/button/Touchable';
import { MbListView } from '#/framework/components/list/MbListView';
import { uriconfig } from '#/framework/core/config';
import { t } from '#/framework/core/i18n';
import { askToForward } from '#/framework/jim/forward/JIMForwardDialog';
import { RecentTargets } from '#/framework/jim/forward/RecentTargets';
import { useTakers } from '#/framework/jim/forward/useTakers';
import { ChatRow, RowLine } from '#/framework/jim/frame/ChatRow';
import { doneItem } from '#/framework/jim/frame/doneItem';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { isGroup, type ChatAddress } from '#/framework/jim/packets';
import { useChats } from '#/framework/jim/recent/useChats';
import type { JIMRecentChat } from '#/framework/jim/store/chats';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { page, type MbComponent } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';

/** Chooses the chats that a message goes to. */
export default page({
  // The hooks need a function component, so the page only passes itself on to one.
  render() {
    return <Picker page={this} />;
  },
});

function Picker({ page }: { page: MbComponent }) {
  const { message } = page.getParams() ?? {};
  const { chats, retry } = useChats();
  /** The ticked chats. Undefined until the member wants several: before that a tap chooses the only one. */
  const [chosen, setChosen] = useState<ChatAddress[]>();

  // `goBack` runs only when the member confirms. If he cancels, this screen is still there with
  // its ticks. The recent targets call this directly, so a tap on one goes to that chat alone,
  // whatever is ticked.
  const send = (targets: ChatAddress[]) => askToForward(message, targets, () => page.goBack());
  const press = (target: ChatAddress) => {
    if (!chosen) return send([target]);
    // A shorter list means that the chat was ticked, so it is taken out; otherwise it is added at
    // the end. With A and B ticked, a tap on A leaves B, and a tap on C gives A, B, C.
    const others = chosen.filter(({ chatId }) => chatId !== target.chatId);
    setChosen(others.length < chosen.length ? others : [...chosen, target]);
  };
  // The empty list counts as true, so choosing several is on from the first moment, before
  // anything is ticked.
  const step = chosen ? doneItem(chosen.length, () => send(chosen)) : { title: '多选', onPress: () => setChosen([]) };

  // `isChosen` stays undefined while a tap sends at once, and becomes true or false only when
  // several are chosen, so a row can tell "no ticks here" from "not ticked".
  return (
    <JIMBaseScreen title="选择一个聊天" rightItems={[step]}>
      <MbListView
        data={useTakers(chats)}
        childId="_id"
        renderEmptyView={retry && (() => <PagePlaceholder failure={t('Page_dataQueryError')} retry={retry} />)}
        header={
          <View style={styles.head}>
            <RecentTargets title="最近转发" onPress={(target) => send([target])} />
            <View style={styles.heading}>
              <Words strong>最近聊天</Words>
              {uriconfig.jim?.groupChatEnable !== false && (
                <Touchable onPress={() => page.navigate('JIMChatContactSelect', { forward: true, message })} style={styles.create}>
                  <Icon5 type="ii" name="add" size={18} color={JIMConfig.ccHighlightedColor} />
                  <Words color={JIMConfig.ccHighlightedColor}>创建新的聊天</Words>
                </Touchable>
              )}
            </View>
          </View>
        }
        showSeparatorLine
        separatorView={<RowLine isChoice={!!chosen} />}
        item={({ chatId, chatName, chatType }: JIMRecentChat) => (
          <ChatRow
            userId={chatId}
            name={chatName}
            isGroupChat={isGroup({ chatType })}
            isChosen={chosen && chosen.some((target) => target.chatId === chatId)}
            onPress={() => press({ chatId, chatName, chatType })}
          />
        )}
      />
    </JIMBaseScreen>
  );
}

const styles = StyleSheet.create({
  head: { backgroundColor: 'white' },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: 16, minHeight: 44 },
  create: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingHorizontal: 16 },
});
