/*
 * Asks the member for a decision on one step of a workflow: a comment and, depending on the
 * action, people, a way of signing or a step to go back to. The dialog holds a single `Decision`
 * in state, and the parts below it draw from it and report partial changes through `decide`. On
 * confirming, the decision is first checked for a hindrance, and only without one is it turned
 * into a request body and handed to `onPress`. The rules for all this come from the approval
 * module; here they are only drawn and applied.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogBox } from '#/framework/components/box/DialogBox';
import { PressArea } from '#/framework/components/button/PressArea';
import { TagCloud } from '#/framework/components/choice/TagCloud';
import { MbTextInput } from '#/framework/components/input/MbTextInput';
import { Scroll } from '#/framework/components/list/Scroll';
import { t } from '#/framework/core/i18n';
import {
  firstDecision, hindrance, processBody, proposed, signTypes, type Actor, type ApprovalAction, type ApprovalInfo,
  type Decision, type FlowProcessBody,
} from '#/framework/flow/approval';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { useBackButton } from '#/framework/runtime/overlays/useBackButton';

interface ApprovalProps {
  config: { title: string; type: ApprovalAction };
  approvalInfo: ApprovalInfo;
  /** Takes the step. The dialog stays until it is closed: what the member has written is there for another try. */
  onPress: (action: ApprovalAction, body: FlowProcessBody) => unknown;
  /**
   * Serves the cancel button and the back button alike. Nothing in the dialog calls it after a
   * step has been taken, so that is left to the caller.
   */
  close: () => void;
}

/** The member says what he thinks of an order, and where it goes. */
export function FlowApprovalDialog({ config: { title, type }, approvalInfo: info, onPress, close }: ApprovalProps) {
  // Worked out on the first render only, so a new `approvalInfo` does not overwrite what the
  // member has already chosen or written.
  const [decision, setDecision] = useState(() => firstDecision(type, info));
  // Merges into the latest state rather than the rendered one, so two changes before the next
  // render do not undo each other.
  const decide = (change: Partial<Decision>) => setDecision((former) => ({ ...former, ...change }));
  useBackButton(close);

  // A hindrance is shown to the member and ends the attempt, with the decision left as it is.
  // Otherwise the result of `onPress` is returned to the dialog box, so a promise is not lost on
  // the way.
  const confirm = () => {
    const reason = hindrance(type, decision);
    if (reason) refuse(reason, t('common_hint'));
    else return onPress(type, processBody(type, info, decision));
  };

  return (
    <DialogBox title={title} titleStyle={styles.title} confirm={confirm} cancel={close} style={styles.dialog}>
      <Scroll style={styles.scroll} contentContainerStyle={styles.content}>
        {!!info.previousName && <Previous {...info} />}
        <Direction action={type} info={info} decision={decision} decide={decide} />
        <Section title={t('Flow_approvalComments')}>
          <MbTextInput
            autoFocus
            accessibilityLabel={t('Flow_approvalComments')}
            rowsNum={3}
            showClear={false}
            placeholder={t('Flow_approvalCommentPlaceholder')}
            value={decision.comment}
            onChangeText={(comment) => decide({ comment })}
            style={styles.comment}
          />
        </Section>
      </Scroll>
    </DialogBox>
  );
}

/** Who has approved before, and what was said. Of several the first is shown. */
function Previous({ previousName, previousMsg = [] }: ApprovalInfo) {
  const [isOpen, setOpen] = useState(false);
  // With one message or none there is nothing to unfold: the head cannot be pressed, has no
  // chevron and does not report an expanded state.
  const hasMore = previousMsg.length > 1;
  return (
    <View style={styles.previous}>
      <PressArea disabled={!hasMore} aria-expanded={hasMore ? isOpen : undefined} onPress={() => setOpen(!isOpen)} style={styles.head}>
        <Words style={styles.grow}>
          {t('Flow_labelPreviousLink')}
          {previousName}
          {t('Flow_personsApproval', { length: previousMsg.length })}
        </Words>
        {hasMore && <Icon5 type="ii" name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color="#666" />}
      </PressArea>
      {previousMsg.slice(0, isOpen ? undefined : 1).map(({ fusername, finishtime, fdescription }, index) => (
        <View key={index}>
          <Words>{fdescription}</Words>
          <Words size="small" quiet>
            {t('Flow_labelProcessor')}
            {fusername}
            {'  '}
            {t('Flow_labelProcessingTime')}
            {finishtime}
          </Words>
        </View>
      ))}
    </View>
  );
}

interface DirectionProps {
  action: ApprovalAction;
  info: ApprovalInfo;
  decision: Decision;
  /**
   * Takes only the fields that change; the others keep their values.
   */
  decide: (change: Partial<Decision>) => void;
}

/** Where the order goes, and to whom. */
function Direction({ action, info, decision, decide }: DirectionProps) {
  const { people, signType, signWhen, backTo, isAnew } = decision;
  // The steps may be missing from the info; they are then treated as an empty list.
  const steps = info.lstactor ?? [];
  // Depends on the action and the info, not on the decision, so taking people off the list does
  // not change whether that is allowed.
  const { isFree } = proposed(action, info);
  // Compares the objects themselves, so two people of the same name can be told apart. Where the
  // list is not free this is undefined, and `People` then draws no delete buttons.
  const remove = isFree ? (person: Actor) => decide({ people: people.filter((other) => other !== person) }) : undefined;
  switch (action) {
    case 'flowOut':
      // The people appear only if the first step has assignees. The `!!` matters: a length of 0
      // would otherwise be returned and drawn as a bare number, which React Native does not accept
      // outside a text.
      return !!steps[0]?.assignee?.length && <People title={t('Flow_flowOutTitle')} people={people} remove={remove} />;
    case 'turnOut':
      return <People title={t('Flow_turnOutTitle')} people={people} remove={remove} />;
    case 'signOut':
      // When to sign is asked only if the decision already holds a value for it, and only the
      // moments that the info allows are offered: spreading a false or missing flag adds no
      // choice.
      return (
        <>
          {!!signWhen && (
            <OneOf
              title={t('Flow_signBackType')}
              choices={{
                ...(info.tsBeforSign && { tsBeforSign: t('Flow_tsBeforeSign') }),
                ...(info.tsAfterSign && { tsAfterSign: t('Flow_tsAfterSign') }),
              }}
              chosen={signWhen}
              choose={(chosen) => decide({ signWhen: chosen as Decision['signWhen'] })}
            />
          )}
          <OneOf
            title={t('Flow_signType')}
            choices={Object.fromEntries(signTypes.map((type) => [type, t(signTypeTexts[type])]))}
            chosen={signType}
            choose={(chosen) => decide({ signType: chosen as Decision['signType'] })}
          />
          <People title={t('Flow_signActor')} people={people} remove={remove} />
        </>
      );
    // Two separate questions. The first turns the keys "again" and "default" into `isAnew` false
    // and true, and is left out when the info's own way is "default". The second picks a step by
    // its index, so steps with equal names stay distinct: "step 2" loses its first five characters
    // and becomes the number 2. A step with assignees shows the first one's name in brackets.
    case 'flowBack':
      return (
        <>
          {info.circulationway !== 'default' && (
            <OneOf
              title={t('Flow_returnMethod')}
              choices={{ again: t('Flow_return'), default: t('Flow_reFlow') }}
              chosen={isAnew ? 'default' : 'again'}
              choose={(chosen) => decide({ isAnew: chosen === 'default' })}
            />
          )}
          {!!steps.length && (
            <OneOf
              title={t('Flow_returnLink')}
              choices={Object.fromEntries(steps.map(({ fdisplayname, assignee }, index) =>
                [`step ${index}`, assignee?.length ? `${fdisplayname}(${assignee[0].fusername})` : fdisplayname]))}
              chosen={`step ${backTo}`}
              choose={(chosen) => decide({ backTo: Number(chosen.slice(5)) })}
            />
          )}
        </>
      );
  }
}

/**
 * Holds keys for `t`, not finished texts, so they are translated when drawn. Each of the
 * `signTypes` needs an entry here.
 */
const signTypeTexts = { ANY: 'Flow_signTypeAny', ALL: 'Flow_signTypeAll', SEQUENCE: 'Flow_signTypeSequence' };

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <Words strong>{title}</Words>
    {children}
  </View>
);

interface OneOfProps {
  title: string;
  /** The text of each choice, by its key. */
  choices: Record<string, string>;
  chosen: string;
  choose: (key: string) => void;
}

/**
 * `TagCloud` works with positions, while callers work with keys. `Object.keys` and `Object.values`
 * have the same order, so a position leads back to its key: if only `tsAfterSign` is offered,
 * position 0 means `tsAfterSign`.
 */
function OneOf({ title, choices, chosen, choose }: OneOfProps) {
  const keys = Object.keys(choices);
  return (
    <Section title={title}>
      <TagCloud titles={Object.values(choices)} isChosen={(index) => keys[index] === chosen} onPress={(index) => choose(keys[index])} />
    </Section>
  );
}

/**
 * Name and `fbzid` are joined by a slash; if either is missing, the slash goes too.
 */
const People = ({ title, people, remove }: { title: string; people: Actor[]; remove?: (person: Actor) => void }) => (
  <Section title={title}>
    <View style={styles.people}>
      {people.map((person, index) => (
        <View key={index} style={styles.person}>
          <Words style={styles.name}>{[person.fusername, person.fbzid].filter(Boolean).join('/')}</Words>
          {remove && (
            <PressArea accessibilityLabel={`${t('common_delete')}${person.fusername}`} onPress={() => remove(person)} style={styles.remove}>
              <Icon5 type="ii" name="close-circle" size={18} color="#999" />
            </PressArea>
          )}
        </View>
      ))}
    </View>
  </Section>
);

/**
 * Two pairs of numbers belong together. The scroll view's margin of -16 is made up for by the
 * content's padding of 16. The delete button's margin of -14 takes back the name's right padding
 * of 14, which remains as the pill's edge when there is no button.
 */
const styles = StyleSheet.create({
  dialog: { width: '90%', maxWidth: 420, maxHeight: '90%', gap: 0 },
  title: { paddingTop: 4, textAlign: 'center' },
  // The scroll view reaches the edges of the dialog.
  scroll: { flexGrow: 0, flexShrink: 1, marginHorizontal: -16 },
  content: { gap: 12, padding: 16 },
  previous: { gap: 4, padding: 12, borderRadius: 8, backgroundColor: '#f5f5f7' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
  people: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    minHeight: 44,
    paddingLeft: 14,
    borderRadius: 22,
    backgroundColor: '#f2f2f5',
  },
  name: { flexShrink: 1, paddingRight: 14 },
  remove: { width: 44, height: 44, marginLeft: -14, alignItems: 'center', justifyContent: 'center' },
  comment: { marginTop: 8, paddingHorizontal: 12, borderRadius: 8, backgroundColor: '#f5f5f7' },
});
