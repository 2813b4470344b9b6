/** Tabs can be opened by name from anywhere: each tab host adds its tabs while it lives. */
const tabs = new Map<string, (() => void)[]>();

/** Two hosts may use the same name: the one that opened last has it. */
export function addTab(name: string, show: () => void) {
  tabs.set(name, [...(tabs.get(name) ?? []), show]);
  return () => void tabs.set(name, tabs.get(name)!.filter((other) => other !== show));
}

/** Shows the tab of that name; false when there is none. */
export function showTab(name: string) {
  const show = tabs.get(name)?.at(-1);
  show?.();
  return !!show;
}
