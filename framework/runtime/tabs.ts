/** Tabs can be opened by name from anywhere: each tab host adds its tabs while it is on screen. */
const tabs = new Map<string, () => void>();

export function addTab(name: string, show: () => void) {
  tabs.set(name, show);
  return () => {
    if (tabs.get(name) === show) tabs.delete(name);
  };
}

/** Shows the tab of that name; false when there is none. */
export function showTab(name: string) {
  const show = tabs.get(name);
  show?.();
  return !!show;
}
