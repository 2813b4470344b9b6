import { useContext } from 'react';
import { unstable_TextAncestorContext as TextAncestor } from 'react-native';

/** Whether a text is part of another one. On phones all lines of a text get the line height that its last part names. */
export const useWithinText = () => useContext(TextAncestor);
