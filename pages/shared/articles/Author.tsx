import { goldInk } from '#/app/colors';
import { Words } from '#/framework/components';
import { Person, type PersonProps } from '#/pages/shared/member/Person';

interface AuthorProps extends Omit<PersonProps, 'badge' | 'note'> {
  tag?: string | null;
  when?: string | null;
  place?: string | null;
}

/** Who has written something, when and where. */
export const Author = ({ tag, when, place, ...person }: AuthorProps) => (
  <Person
    {...person}
    badge={
      tag ? (
        <Words size="small" color={goldInk} numberOfLines={1} style={{ flexShrink: 1 }}>
          {tag}
        </Words>
      ) : null
    }
    note={[when, place].filter(Boolean).join('  ')}
  />
);
