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

export { AudioPlayModal } from '#/framework/media/AudioPlayModal';
export { AudioRecordModal } from '#/framework/media/AudioRecordModal';
export { MbMapView } from '#/framework/media/MbMapView';
export { MbBarChart, MbLineChart } from '#/framework/media/MbChart';
export { MbMqtt } from '#/framework/media/MbMqtt';
export { MbPieChart } from '#/framework/media/MbPieChart';
export { MbQRCode } from '#/framework/media/MbQRCode';
export { MbWebView } from '#/framework/media/MbWebView';

export { Routes } from '#/framework/routes';

export { Alert, Alert5 } from '#/framework/runtime/overlays/Alert5';
export { cm } from '#/framework/runtime/navigation/cm';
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
