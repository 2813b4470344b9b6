/**
 * All names of the framework, for whoever works with the app from outside: tests and the browser's console. Modules in
 * here import each other directly, since this one loads everything.
 */
export * from '#/framework/components';
export * from '#/framework/components/more';
export { CascadeModal } from '#/framework/components/picker/CascadeModal';
export { DatePickerModal } from '#/framework/components/picker/DatePickerModal';
export { ImageViewerModal } from '#/framework/components/picture/ImageViewerModal';
export { Pager as PagerView } from '#/framework/components/tabs/Pager';
export { PickerModal } from '#/framework/components/picker/PickerModal';

export { AppConfig, config, uriconfig } from '#/framework/core/config';
export { DefaultTheme } from '#/framework/core/DefaultTheme';
export { FileUtils } from '#/framework/core/files/FileUtils';
export { MimeTypeUtils } from '#/framework/core/files/MimeTypeUtils';
export { globals } from '#/framework/core/globals';
export { http as CancelableFetch } from '#/framework/core/http';
export { i18n } from '#/framework/core/i18n';
export { MbMongodb, Mongodb } from '#/framework/core/Mongodb';
export { IconType } from '#/framework/core/icons';
export { request } from '#/framework/core/request';
export { keptSignIn, loginInfo, OrgFunc, UsUtils } from '#/framework/core/session';
export { BomFunc } from '#/framework/core/values/BomFunc';
export { DaRez, MbLog } from '#/framework/core/values/DaRez';
export { DateFunc } from '#/framework/core/values/DateFunc';
export { FormFunc } from '#/framework/core/values/FormFunc';
export { formatMonney } from '#/framework/core/values/formatMonney';
export { NumberFunc } from '#/framework/core/values/NumberFunc';
export { PublicUtils } from '#/framework/core/values/PublicUtils';
export { qor, typemap } from '#/framework/core/values/qor';
export { StringFunc, StringUtils } from '#/framework/core/values/StringFunc';

export * from '#/framework/data';

/** In development builds alone. */
export const MbDebugRoot = __DEV__ ? require('#/framework/debug/MbDebugRoot').MbDebugRoot : undefined;

export { FlowApprovalDialog } from '#/framework/flow/FlowApprovalDialog';
export { MbFlowBar } from '#/framework/flow/MbFlowBar';
export { default as MessageCenter } from '#/framework/flow/messages/MessageCenter';
export { MessageCenterMqtt } from '#/framework/flow/messages/MessageCenterMqtt';
export { MessageCenterMqttStore } from '#/framework/flow/messages/MessageCenterMqttStore';
export { default as OrderTraceInfo } from '#/framework/flow/OrderTraceInfo';
export { default as TaskCenter } from '#/framework/flow/TaskCenter';
export { default as TaskTemplate } from '#/framework/flow/TaskTemplate';

export * from '#/framework/form';
export * from '#/framework/form/more';

export * from '#/framework/function';
export { CodePushManager } from '#/framework/function/upgrade/CodePushManager';
export { FileRequestManager } from '#/framework/function/files/FileRequestManager';
export { ImageVideoPicker } from '#/framework/function/media/ImageVideoPicker';
export { LoginRequest } from '#/framework/function/signIn/LoginRequest';
export { download, UpdateModel } from '#/framework/function/upgrade/UpdateModel';
export { WeChatUtils } from '#/framework/function/wechat/WeChatUtils';

export { default as JIMChat } from '#/framework/jim/chat/JIMChat';
export { default as JIMGroupChat } from '#/framework/jim/chat/JIMGroupChat';
export { default as JIMForwardUserSelect } from '#/framework/jim/forward/JIMForwardUserSelect';
export { default as JIMChatSetting } from '#/framework/jim/chat/JIMChatSetting';
export { default as JIMGroupList } from '#/framework/jim/groups/JIMGroupList';
export { default as JIMGroupMemberList } from '#/framework/jim/groups/JIMGroupMemberList';
export { default as JIMGroupMemberRemove } from '#/framework/jim/groups/JIMGroupMemberRemove';
export { default as JIMGroupNameModify } from '#/framework/jim/groups/JIMGroupNameModify';
export { JIMConfig } from '#/framework/jim/JIMConfig';
export { JIMService } from '#/framework/jim/JIMService';
export { default as DemoHome } from '#/framework/jim/own/DemoHome';
export { default as JIMHome } from '#/framework/jim/own/JIMHome';
export { default as JIMLogin } from '#/framework/jim/own/JIMLogin';
export { default as JIMSetting } from '#/framework/jim/own/JIMSetting';
export { CallMessageType, JIMMsgType, JIMNotificationType } from '#/framework/jim/packets';
export { default as JIMChatContactSelect } from '#/framework/jim/people/JIMChatContactSelect';
export { default as JIMContact } from '#/framework/jim/people/JIMContact';
export { default as JIMUserInfo } from '#/framework/jim/people/JIMUserInfo';
export { default as JIMLocation } from '#/framework/jim/place/JIMLocation';
export { default as JIMChatRecent } from '#/framework/jim/recent/JIMChatRecent';
export { default as JIMRecentSearchDetail } from '#/framework/jim/recent/JIMRecentSearchDetail';
export { JIMRecentToolTips } from '#/framework/jim/recent/ways';
export { JIMCall } from '#/framework/jim/requests/JIMCall';
export { JIMUser } from '#/framework/jim/requests/JIMUser';
export { JIMStore } from '#/framework/jim/store/JIMStore';

export { AudioPlayModal } from '#/framework/media/AudioPlayModal';
export { AudioRecordModal } from '#/framework/media/AudioRecordModal';
export { SpeechViewState } from '#/framework/media/holdToTalk';
export { MbMapView } from '#/framework/media/MbMapView';
export { MbBarChart, MbLineChart } from '#/framework/media/MbChart';
export { MbMqtt } from '#/framework/media/MbMqtt';
export { MbPieChart } from '#/framework/media/MbPieChart';
export { MbQRCode } from '#/framework/media/MbQRCode';
export { MbWebView } from '#/framework/media/MbWebView';
export { SpeechView } from '#/framework/media/SpeechView';

export { Routes } from '#/framework/routes';

export { Alert, Alert5 } from '#/framework/runtime/overlays/Alert5';
export { cm, findPage, routeNameOf } from '#/framework/runtime/navigation/cm';
export { FuncTemplate } from '#/framework/runtime/page/FuncTemplate';
export { hud, HUDMode } from '#/framework/runtime/overlays/hud';
export { MbComponent, page } from '#/framework/runtime/page/MbComponent';
export { MbPushData } from '#/framework/runtime/navigation/MbPushData';
export { MessageBar, MessageManager, MessageScreen } from '#/framework/runtime/overlays/MessageManager';
export * from '#/framework/runtime/navigation/navigation';
export { PushUtils } from '#/framework/runtime/navigation/PushUtils';
export { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';
export { TemporaryUtils } from '#/framework/runtime/page/TemporaryUtils';

export { default as AppCenter } from '#/framework/screens/AppCenter';
export { default as AudioPlayer } from '#/framework/screens/AudioPlayer';
export { login, login2 } from '#/framework/screens/login/Login';
export { LoginModal } from '#/framework/screens/login/LoginModal';
export { MbFormComponent } from '#/framework/screens/MbFormComponent';
export { NavListView, NavSearchListView } from '#/framework/screens/NavListView';

export { standIns } from '#/platform/standIns';
