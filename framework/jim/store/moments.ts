/** Counts something that happens to chats in this run, and tells later whether it has happened since. */
export function moments() {
  const counts = new Map<string, number>();
  return {
    count: (chatId: string) => void counts.set(chatId, (counts.get(chatId) ?? 0) + 1),
    noneSince(chatId: string) {
      const before = counts.get(chatId);
      return () => counts.get(chatId) === before;
    },
  };
}
