export function openTab(url: string) {
  const tab = window.open(url);
  if (!tab) throw new Error('The browser blocked a new tab');
  // The other page must not be able to steer this one.
  tab.opener = null;
  return tab;
}
