/** What to tell the user: a refusing server fills one of the two fields. The rest of its record may hold secrets. */
export const failureText = (failure: any): string | undefined => failure?.message || failure?.msg;
