import { AppConfig } from '#/framework/core/config';

/** The address of a file or web page that the project has on the server, for everybody. */
export const projectFile = (path: string) => `${AppConfig.serverUrl}/render/${AppConfig.projectName.split('/')[1]}/pelv/${path}`;

/** The same for a picture that the back office has set for the phones. */
export const mobileResource = (name: string) => projectFile(`setting/mobile/resource/${name}`);
