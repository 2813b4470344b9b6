import { JIMConfig } from '#/framework/jim/JIMConfig';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { Words } from '#/framework/runtime/layout/Words';

/** It ends before what belongs to the sentence around it. */
const address = /(https?:\/\/[^\s\u3000-\uffff]*[^\s\u3000-\uffff.,;:!?)])/i;

/** What a member has written. A tap on a web address in it goes there. */
export const LinkedText = ({ children: text }: { children: string }) => (
  <Words size="medium" style={JIMConfig.chatTitleStyle}>
    {text.split(address).map((part, place) =>
      place % 2 ? (
        <Words key={place} accessibilityRole="link" size="medium" color="#1a5fb4" onPress={() => navigate('WebExplorer', { uri: part })}>
          {part}
        </Words>
      ) : (
        part
      ),
    )}
  </Words>
);
