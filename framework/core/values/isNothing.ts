/** A field's value that says nothing: absent, null or an empty text. 0 and false say something. */
export const isNothing = (value: unknown) => (value ?? '') === '';
