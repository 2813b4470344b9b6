import { SmallButton } from '#/app/MainButton';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { usePage } from '#/framework/runtime/page/holder';
import { whenSignedIn } from '#/pages/shared/member/member';
import { useConfirmed } from '#/pages/shared/server/useConfirmed';

interface FollowButtonProps {
  isFollowed: boolean;
  /** Tells the server: `changeFollow`, or another operation of its kind. */
  change: (isFollowed: boolean) => Promise<unknown>;
  /** How it stands once somebody is followed. */
  followedTitle?: string;
  /** What is asked before either step; without words it is taken at once. */
  followQuestion?: string;
  leaveQuestion?: string;
}

/** Follows somebody, or leaves him. */
export function FollowButton({ isFollowed, change, followedTitle = '已关注', followQuestion, leaveQuestion }: FollowButtonProps) {
  const page = usePage();
  const follow = useConfirmed(isFollowed, change);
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
