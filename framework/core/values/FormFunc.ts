export const FormFunc = {
  /** The text in place of a new record's number, until the server gives it one. */
  createNumber: () => 'NEW-YYMMDD-9999',
};
