import { useContext } from 'react';
import { unstable_TextAncestorContext as TextAncestor } from 'react-native';

/** Whether a text is part of another one: on phones all parts share one line height. */
export const useWithinText = () => useContext(TextAncestor);
