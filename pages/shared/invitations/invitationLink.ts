import { projectFile } from '#/pages/shared/server/mobileResource';

/** The address at which friends register in a browser. It ends with the id of the member who has invited them. */
export const invitationLink = (referrer = '') => projectFile(`H5/H5YaoQingHaoYou/index.html?referrer=${referrer}`);
