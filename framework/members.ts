/*
 * Tells the compiler which type a page's member has, judging by the start of its id:
 * `MbButton_save` is an MbButton. The declaration merges into the existing PageServices, which
 * works because the imports make this a module; otherwise it would declare a new one. Merged
 * declarations must have the same type parameters, so these stay although nothing here uses them.
 * All of it is types and leaves nothing at runtime: no member is created or checked here.
 */
import type { MbFloatLayout } from '#/framework/components/box/MbFloatLayout';
import type { MbAnimatedView } from '#/framework/components/box/MbAnimatedView';
import type { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import type { MbButton } from '#/framework/components/button/MbButton';
import type { MbCheckBox } from '#/framework/components/choice/MbCheckBox';
import type { MbConditionSelectModal } from '#/framework/components/choice/MbConditionSelectModal';
import type { MbKeyboard } from '#/framework/components/input/MbKeyboard';
import type { MbTextInput } from '#/framework/components/input/MbTextInput';
import type { MbGridView } from '#/framework/components/list/MbGridView';
import type { MbListView } from '#/framework/components/list/MbListView';
import type { MbPagerView } from '#/framework/components/list/MbPagerView';
import type { MbScrollView } from '#/framework/components/list/MbScrollView';
import type { PickerView } from '#/framework/components/picker/PickerView';
import type { MbBanner } from '#/framework/components/picture/MbBanner';
import type { MbImage } from '#/framework/components/picture/MbImage';
import type { MbTabBar } from '#/framework/components/tabs/MbTabBar';
import type { MbTabs } from '#/framework/components/tabs/MbTabs';
import type { MbTabView } from '#/framework/components/tabs/MbTabView';
import type { MbText } from '#/framework/components/text/MbText';
import type { MbCountDown } from '#/framework/components/time/MbCountDown';
import type { Collection } from '#/framework/data/Collection';
import type { MbFlowBar } from '#/framework/flow/MbFlowBar';
import type { FormField } from '#/framework/form/FormField';
import type { CascadeField } from '#/framework/form/MbFormCascade';
import type { LookupField } from '#/framework/form/MbFormLookup';
import type { TimeField } from '#/framework/form/MbFormTime';
import type { TagField } from '#/framework/form/MbTagView';
import type { MbMapView } from '#/framework/media/MbMapView';
import type { MbMqtt } from '#/framework/media/MbMqtt';
import type { MbQRCode } from '#/framework/media/MbQRCode';
import type { MbWebView } from '#/framework/media/MbWebView';
import type { MbPushData } from '#/framework/runtime/navigation/MbPushData';

/** What a page has under an id: the id's first word says it. */
declare module '#/framework/runtime/page/PageServices' {
  // eslint-disable-next-line no-unused-vars
  interface PageServices<Props, State, Told = {}> {
    /**
     * A pattern promises a type, not that the page really has such a member. A member declared by
     * name in PageServices must fit the pattern that its name matches, or the compiler complains.
     */
    [id: `MbAnimatedView_${string}`]: MbAnimatedView;
    [id: `MbBanner_${string}`]: MbBanner;
    [id: `MbButton_${string}`]: MbButton;
    [id: `MbCheckBox_${string}`]: MbCheckBox;
    [id: `MbConditionSelectModal_${string}`]: MbConditionSelectModal;
    [id: `MbCountDown_${string}`]: MbCountDown;
    /**
     * The id's first word is not always the name of the type: data sets are Collections.
     */
    [id: `MbDataSet_${string}`]: Collection;
    [id: `MbFloatLayout_${string}`]: MbFloatLayout;
    [id: `MbFlowBar_${string}`]: MbFlowBar;
    [id: `MbFormCascade_${string}`]: CascadeField;
    /**
     * Covers ids that begin with exactly this word. `MbFormTime_start` does not match and gets
     * TimeField from its own line, so a further kind of field needs a line too.
     */
    [id: `MbFormField_${string}`]: FormField;
    [id: `MbFormLookup_${string}`]: LookupField;
    [id: `MbFormTime_${string}`]: TimeField;
    [id: `MbGridView_${string}`]: MbGridView;
    [id: `MbImage_${string}`]: MbImage;
    [id: `MbKeyboard_${string}`]: MbKeyboard;
    [id: `MbListView_${string}`]: MbListView;
    [id: `MbMapView_${string}`]: MbMapView;
    [id: `MbMqtt_${string}`]: MbMqtt;
    [id: `MbNavigationBar_${string}`]: MbNavigationBar;
    [id: `MbPagerView_${string}`]: MbPagerView;
    [id: `MbPickerView_${string}`]: PickerView;
    [id: `MbPushData_${string}`]: MbPushData;
    [id: `MbQRCode_${string}`]: MbQRCode;
    [id: `MbScrollView_${string}`]: MbScrollView;
    /**
     * The underscore keeps words with a common start apart: `MbTabs_main` matches neither this
     * line nor that of `MbTabView_`.
     */
    [id: `MbTabBar_${string}`]: MbTabBar;
    [id: `MbTabs_${string}`]: MbTabs;
    [id: `MbTabView_${string}`]: MbTabView;
    [id: `MbTagView_${string}`]: TagField;
    [id: `MbText_${string}`]: MbText;
    /**
     * `MbTextInput_note` does not match `MbText_`, since an "I" follows where the underscore
     * should be. Without the underscores it would match both patterns and have to be both types at
     * once.
     */
    [id: `MbTextInput_${string}`]: MbTextInput;
    /**
     * The part after the underscore may be empty, so `MbWebView_` alone matches as well.
     */
    [id: `MbWebView_${string}`]: MbWebView;
  }
}
