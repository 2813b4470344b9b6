/*
 * Shows a payment or sharing question as a sheet at the bottom of the page and gives back the
 * value of the button that was tapped. The place of an answer in the list decides its button: the
 * first is the large coloured one, the last the plain one at the bottom, and those between share a
 * row. `showOverlay` takes the function that draws the sheet and hands it the `answer` callback
 * that the buttons call. Amount, card and note are drawn when the question has them.
 */
import type { CSSProperties } from 'react';
import { showOverlay } from './overlay.web';
import type * as phone from './providerDialog';

/**
 * Keyed by the question's `provider`, so a new provider needs an entry here too. `mark` is a path
 * for the 24 by 24 view box below, drawn as a line without filling.
 */
const looks = {
  wechat: {
    colour: '#07a854',
    mark:
      'M9.5 4C5.4 4 2 6.8 2 10.2c0 1.9 1.1 3.6 2.8 4.8L4.2 17l2.4-1.2a9 9 0 0 0 2.2.4M15.3 9.2c3.7 0 6.7 2.5 6.7 5.5 ' +
      '0 1.7-.9 3.2-2.4 4.2l.5 1.8-2.1-1.1a8 8 0 0 1-2.7.5c-3.7 0-6.7-2.4-6.7-5.4s3-5.5 6.7-5.5z',
  },
  alipay: {
    colour: '#1677ff',
    mark: 'M6 7h12M12 4v6M7.5 10.5h9c-1 4-4.5 7.5-10 9M8 12.5c2 3.5 6 6 10.5 7',
  },
};

export const askProvider: typeof phone.askProvider = ({ provider, title, amount, card, note, answers }) =>
  showOverlay(answers.at(-1)!.value, (answer) => {
    const { colour, mark } = looks[provider];
    const [first, ...others] = answers;
    // Needs two answers or more: with one, `back` is undefined and reading its label throws. From
    // a, b, c it takes c and leaves b for the row. `others` is a fresh array, so `pop` leaves the
    // question's own list whole.
    const back = others.pop()!;
    return (
      <div style={styles.backdrop}>
        <section role="dialog" aria-modal aria-label={title} style={styles.sheet}>
          <header style={styles.header}>
            <svg width={22} height={22} viewBox="0 0 24 24" fill="none" stroke={colour} strokeWidth={1.8} aria-hidden>
              <path d={mark} strokeLinecap="round" strokeLinejoin="round" />
            </svg>
            {title}
          </header>
          {amount && (
            <p style={styles.amount}>
              <small style={styles.currency}>¥</small>
              {amount}
            </p>
          )}
          {card && (
            <div style={styles.card}>
              {card.picture && <img src={card.picture} alt="" style={styles.picture} />}
              <div style={styles.cardText}>
                <strong style={styles.cardTitle}>{card.title}</strong>
                <span style={styles.description}>{card.description}</span>
              </div>
            </div>
          )}
          {note && <p style={styles.note}>{note}</p>}
          <button
            autoFocus
            style={{ ...styles.main, background: colour, outlineColor: colour }}
            onClick={() => answer(first!.value)}
          >
            {first!.label}
          </button>
          <div style={styles.others}>
            {others.map(({ value, label }) => (
              <button key={value} style={styles.other} onClick={() => answer(value)}>
                {label}
              </button>
            ))}
          </div>
          <button style={styles.back} onClick={() => answer(back.value)}>
            {back.label}
          </button>
          <footer style={styles.footer}>演示环境，不会真的付款或发送</footer>
        </section>
      </div>
    );
  });

/**
 * Spread first, so that what a button sets itself wins: `font` would reset a `fontSize` that came
 * before it.
 */
const button: CSSProperties = { border: 0, borderRadius: 10, font: 'inherit', cursor: 'pointer' };

/**
 * `satisfies` checks the CSS and keeps the keys exact, so a mistyped name does not compile. In
 * `cardText`, `minWidth: 0` lets the column shrink below its text's width, which the ellipsis of a
 * long title needs.
 */
const styles = {
  backdrop: {
    height: '100%',
    display: 'flex',
    alignItems: 'flex-end',
    justifyContent: 'center',
    background: 'rgba(0, 0, 0, 0.45)',
    font: '15px/1.5 system-ui, sans-serif',
    color: '#222',
  },
  sheet: {
    boxSizing: 'border-box',
    width: '100%',
    maxWidth: 430,
    padding: '18px 20px 14px',
    borderRadius: '16px 16px 0 0',
    background: '#fff',
    textAlign: 'center',
  },
  header: { display: 'flex', alignItems: 'center', justifyContent: 'center', gap: 6, fontWeight: 600 },
  amount: { margin: '16px 0 4px', fontSize: 38, fontWeight: 600, lineHeight: 1.2 },
  currency: { marginRight: 3, fontSize: 22 },
  card: {
    display: 'flex',
    gap: 12,
    margin: '16px 0 4px',
    padding: 12,
    borderRadius: 10,
    background: '#f5f6f7',
    textAlign: 'left',
  },
  picture: { width: 56, height: 56, borderRadius: 6, objectFit: 'cover' },
  cardText: { flex: 1, minWidth: 0, display: 'flex', flexDirection: 'column', justifyContent: 'center' },
  cardTitle: { fontWeight: 600, overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
  description: { color: '#777', fontSize: 13, overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
  note: { margin: '4px 0 0', color: '#777', fontSize: 13, overflowWrap: 'anywhere' },
  main: { ...button, width: '100%', height: 46, marginTop: 18, color: '#fff', fontWeight: 600, outlineOffset: 2 },
  others: { display: 'flex', gap: 10, marginTop: 10 },
  other: { ...button, flex: 1, height: 40, background: '#f1f2f3', color: '#444', fontSize: 14 },
  back: { ...button, height: 40, marginTop: 6, padding: '0 24px', background: 'none', color: '#666' },
  footer: { color: '#999', fontSize: 11 },
} satisfies Record<string, CSSProperties>;
