export const FormFunc = {
  /** Stands in a new record until the server numbers it. */
  createNumber: () => 'NEW-YYMMDD-9999',
};
