export function openTab(url: string) {
  const tab = window.open(url);
  if (!tab) throw new Error('The browser blocked a new tab');
  // Otherwise the other page could navigate this one.
  tab.opener = null;
  return tab;
}
