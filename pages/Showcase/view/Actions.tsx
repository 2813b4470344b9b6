/*
 * Draws groups of controls in one scrolling page, with two floating layers beside the scroll view
 * rather than inside it, so that they do not scroll along. Controls with an id reach the handler
 * of the same ending; buttons with a push name open the page listed under pushes. Three pieces of
 * state come back into the drawing: the switch's value, the phone number for the code button, and
 * the digits typed on the keyboard layer. Other controls are given no state from here.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, paleAccent, paleGround } from '#/app/colors';
import {
  Counter,
  GetVerificationCode,
  Icon5,
  MbAnimatedView,
  MbButton,
  MbCheckBox,
  MbFloatLayout,
  MbKeyboard,
  MbNavigationBar,
  MbRadioGroup,
  MbScrollView,
  MbSwitch,
  MbTextInput,
  Words,
} from '#/framework/components';
import { MbTabView, TextInput5 } from '#/framework/components/more';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers, { type Actions } from '../func/Actions';
import { Group, Line } from './parts/Group';

/**
 * As const keeps the three literal types, which the buttons' type prop can then check; a plain
 * array would widen them to string. Each entry also serves as the key of its button.
 */
const types = ['solid', 'outline', 'clear'] as const;
/**
 * Both tab views take these same texts, once in the default look and once as solid pills.
 */
const drinks = ['全部', '龙井', '碧螺春', '毛尖', '普洱'];
/**
 * The radio group starts with the entry at index 0, 快递, so a change of order here changes what is
 * chosen at first.
 */
const deliveries = [{ text: '快递' }, { text: '自提' }, { text: '同城配送' }];

/** 操作: controls that the member presses, types in and chooses from, and what lies over the page. */
export default page<Actions>({
  handlers,
  state: { digits: '' },
  pushes: {
    MbPushData_openForm: { page: 'Fields' },
    MbPushData_branches: { page: 'Branches' },
  },

  // The three items in the title bar share one id on purpose of one handler: whichever is pressed,
  // onPress_sendMail answers. An item that needs its own answer needs its own id.
  render() {
    // The switch and the phone number are undefined until the member first uses them, while digits
    // starts as the empty text. An empty text is falsy, so the keyboard layer shows 请输入 until a
    // digit is typed, and again once the last one is deleted.
    const { isOn, phone, digits = '' } = this.state;
    // The phone number makes a round trip: the box reports each change to onChangeText_phoneBox,
    // that stores it, and the next drawing passes it to GetVerificationCode. The scan icon in the
    // search box is wired directly with an arrow function, which keeps this as the page. The truck
    // and the two layers need their ids, since the handlers call them by these names.
    return (
      <>
        <MbNavigationBar
          id="MbNavigationBar_titleBar"
          title="操作"
          rightItems={[
            { id: 'MbNavBarItem_sendMail', title: '分享', icon: { type: 'ii', name: 'share-social-outline' } },
            { id: 'MbNavBarItem_sendMail', title: '收藏', icon: { type: 'ii', name: 'star-outline' } },
            { id: 'MbNavBarItem_sendMail', title: '消息', icon: { type: 'ii', name: 'mail-outline' } },
          ]}
        />
        <MbScrollView>
          <Group title="按钮">
            <Line>
              {types.map((type) => (
                <MbButton key={type} title="打开表单" type={type} push="MbPushData_openForm" />
              ))}
            </Line>
            <Line>
              {types.map((type) => (
                <MbButton key={type} title="不可用" type={type} disabled />
              ))}
            </Line>
            <Line>
              <MbButton title="保存" type="solid" theme="success" icon={{ type: 'ii', name: 'checkmark' }} />
              <MbButton title="删除" type="outline" theme="danger" icon={{ type: 'ii', name: 'trash-outline' }} />
            </Line>
          </Group>
          <Group title="选择">
            <Line>
              <MbCheckBox id="MbCheckBox_canAgree" text="同意协议" checked />
              <MbCheckBox text="不可用" enabled={false} />
              <MbSwitch id="MbSwitch_switches" value={isOn} accessibilityLabel="提醒" />
              <Counter id="Counter_quantity" title="数量" value={1} minValue={1} maxValue={9} />
            </Line>
            <MbRadioGroup id="MbRadioGroup_delivery" values={deliveries} initialIndex={0} />
          </Group>
          <Group title="标签">
            <MbTabView id="MbTabView_teaKinds" data={drinks} />
            <MbTabView data={drinks} type="solid" tabStyle={styles.pill} />
          </Group>
          <Group title="输入">
            <View style={styles.field}>
              <MbTextInput
                id="MbTextInput_phoneBox"
                icon={{ type: 'ii', name: 'call-outline' }}
                placeholder="手机号"
                keyboardType="phone-pad"
                inputType="mobile"
                style={styles.input}
              />
              <GetVerificationCode phone={phone} countSeconds={29} />
            </View>
            <MbTextInput
              icon={{ type: 'ii', name: 'key-outline' }}
              placeholder="密码"
              secureTextEntry
              style={[styles.field, styles.input]}
            />
            <MbTextInput placeholder="兑换码" isShowPassword style={[styles.field, styles.input]} />
            <TextInput5
              placeholder="搜索"
              leftIcons={[{ type: 'ii', name: 'search' }]}
              rightIcons={[{ type: 'ii', name: 'scan', label: '扫一扫', onPress: () => this.scanCode((code) => MessageManager.show(code)) }]}
              containerStyle={styles.field}
            />
          </Group>
          <Group title="浮层">
            <Line>
              <MbButton id="MbButton_openKeys" title="底部" type="outline" />
              <MbButton id="MbButton_openCard" title="居中" type="outline" />
              <MbButton id="MbButton_openMenu" title="选单" type="outline" />
              <MbButton id="MbButton_askFirst" title="询问" type="outline" />
              <MbButton id="MbButton_sendNote" title="消息" type="outline" />
              <MbButton id="MbButton_showBusy" title="等待" type="outline" />
            </Line>
          </Group>
          <Group title="声音与地图">
            <Line>
              <MbButton id="MbButton_ringABell" title="提示音" type="outline" />
              <MbButton title="门店" type="outline" push="MbPushData_branches" />
            </Line>
          </Group>
          <Group title="动画">
            <MbAnimatedView id="MbAnimatedView_theTruck" animations={driving} style={styles.truck}>
              <Icon5 type="mci" name="truck-fast-outline" size={32} />
            </MbAnimatedView>
            <Line>
              <MbButton id="MbButton_driveOff" title="出发" type="outline" />
            </Line>
          </Group>
        </MbScrollView>
        <MbFloatLayout id="MbFloatLayout_keysPane" floatSize="auto">
          <Words size="large" style={styles.digits}>
            {digits || '请输入'}
          </Words>
          <MbKeyboard id="MbKeyboard_allDigit" style={{ height: 260, backgroundColor: paleAccent, color: accentColor, fontSize: 18 }} />
        </MbFloatLayout>
        <MbFloatLayout id="MbFloatLayout_cardPane" floatPosition="center" floatSize="auto" style={styles.pane}>
          <Icon5 type="ii" name="gift-outline" size={48} />
          <Words>点击旁边或返回键关闭</Words>
        </MbFloatLayout>
      </>
    );
  },
});

/**
 * Handlers start this by its name, 'leave', so both places must change together. It moves the
 * truck 260 to the right of its place. Render can use the constant although it stands further
 * down, because it runs only after the module has loaded.
 */
const driving = [{ name: 'leave', duration: 800, from: { translateX: 0 }, to: { translateX: 260 } }];

/**
 * The field is a row and the input in it grows, so the phone box takes the width that the code
 * button leaves. The password and code boxes have no neighbour and carry both styles themselves.
 */
const styles = StyleSheet.create({
  field: { flexDirection: 'row', borderRadius: 8, backgroundColor: paleGround },
  input: { flex: 1 },
  pill: { minWidth: 64, marginRight: 8, borderRadius: 22, backgroundColor: paleGround },
  truck: { alignSelf: 'flex-start' },
  digits: { padding: 20, textAlign: 'center' },
  pane: { alignItems: 'center', gap: 12, padding: 32, borderRadius: 12, backgroundColor: 'white' },
});
