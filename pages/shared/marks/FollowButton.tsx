import { SmallButton } from '#/app/MainButton';
import { OrgFunc } from '#/framework/core/session';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { usePage } from '#/framework/runtime/page/holder';
import { useSignedIn, whenSignedIn } from '#/pages/shared/member/member';
import { useConfirmed } from '#/pages/shared/server/useConfirmed';

interface FollowButtonProps {
  /** The member who can be followed. Nobody follows himself: he sees no button. */
  who?: string | null;
  isFollowed: boolean;
  /** Tells the server: `changeFollow`, or another operation of its kind. */
  change: (isFollowed: boolean) => Promise<unknown>;
  /** The button's title once somebody is followed. */
  followedTitle?: string;
  /** What the member is asked before he follows somebody, and before he stops. Without a question the step is taken at once. */
  followQuestion?: string;
  leaveQuestion?: string;
}

/** Follows somebody, or leaves him. */
export function FollowButton({ who, isFollowed, change, followedTitle = '已关注', followQuestion, leaveQuestion }: FollowButtonProps) {
  const page = usePage();
  const follow = useConfirmed(isFollowed, change);
  if (useSignedIn() && who === OrgFunc.userId()) return null;
  const press = () => {
    const next = !follow.shown;
    const question = next ? followQuestion : leaveQuestion;
    if (question) askFirst(question, () => follow.set(next));
    else void follow.set(next);
  };
  return (
    <SmallButton
      title={follow.shown ? followedTitle : '关注'}
      isMain={!follow.shown}
      quiet={follow.shown}
      onPress={() => whenSignedIn(page, press)}
    />
  );
}
