import { AppConfig } from '#/framework/core/config';

/** The address of a picture that the back office has set for the phones. */
export const mobileResource = (name: string) =>
  `${AppConfig.serverUrl}/render/${AppConfig.projectName.split('/')[1]}/pelv/setting/mobile/resource/${name}`;
