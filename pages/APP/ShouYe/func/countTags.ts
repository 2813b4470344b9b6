/** The tags of all reviews, each once with its count: "包装好,回购,包装好" gives "包装好 2" and "回购 1". */
export function countTags(tags?: string | null) {
  const counts = new Map<string, number>();
  for (const tag of tags?.split(',').filter(Boolean) ?? []) counts.set(tag, (counts.get(tag) ?? 0) + 1);
  return [...counts].map(([tag, count]) => `${tag} ${count}`);
}

export const tagOf = (counted: string) => counted.split(' ')[0]!;
