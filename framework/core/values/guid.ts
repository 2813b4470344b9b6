const random = (count: number) => Math.floor(Math.random() * count);

/** A new id that nothing else has: 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'. */
export const guid = () =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) =>
    (place === 'x' ? random(16) : 8 + random(4)).toString(16),
  );
