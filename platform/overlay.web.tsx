import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';

/** Draws something above the whole page until it gives its answer. Escape answers `back`. */
export async function showOverlay<Answer>(
  back: Answer,
  draw: (answer: (value: Answer) => void) => ReactNode,
): Promise<Answer> {
  const dialog = document.body.appendChild(document.createElement('dialog'));
  dialog.style.cssText = 'width:100%;height:100%;max-width:none;max-height:none;padding:0;border:0;background:none';
  dialog.oncancel = (event) => event.preventDefault();
  dialog.showModal();

  const root = createRoot(dialog);
  const answer = await new Promise<Answer>((resolve) => {
    dialog.onkeyup = (event) => {
      // The key must not reach what lies beneath, which closes on Escape as well.
      event.stopPropagation();
      if (event.key === 'Escape') resolve(back);
    };
    root.render(draw(resolve));
  });
  root.unmount();
  dialog.remove();
  return answer;
}
