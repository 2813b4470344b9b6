/*
 * Fills the badge and the notes of a `Person` with what belongs to a piece of writing, and passes
 * everything else on. Tags "a,b" become "a、b"; without tags there is no badge.
 */
import { goldInk } from '#/app/colors';
import { Words } from '#/framework/components';
import { Person, type PersonProps } from '#/pages/shared/member/Person';

/**
 * `badge` and `notes` are left out because they are set here, after the spread.
 */
interface AuthorProps extends Omit<PersonProps, 'badge' | 'notes'> {
  /** The author's tags, joined with ",". */
  tags?: string | null;
  when?: string | null;
  place?: string | null;
}

/** Who has written something, when and where. */
export const Author = ({ tags, when, place, ...person }: AuthorProps) => (
  <Person
    {...person}
    badge={
      tags ? (
        <Words size="small" color={goldInk} numberOfLines={1} style={{ flexShrink: 1 }}>
          {tags.replaceAll(',', '、')}
        </Words>
      ) : null
    }
    notes={[when, place]}
  />
);
