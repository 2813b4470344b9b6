import { projectFile } from '#/pages/shared/server/mobileResource';

/** Where friends register in a browser. All that follows the last sign is the member who has invited them. */
export const invitationLink = (referrer = '') => projectFile(`H5/H5YaoQingHaoYou/index.html?referrer=${referrer}`);
