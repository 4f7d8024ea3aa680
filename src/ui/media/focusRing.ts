/**
 * Shows the keyboard focus in a browser. The browser's own focus ring lies below pictures and is
 * cut off by their frames, so this one lies above them: `own` on the focused element itself,
 * `around` on its parent.
 */
export const focusRing = {
  own: 'web:focus-visible:after:absolute web:focus-visible:after:inset-0.5 web:focus-visible:after:rounded-md web:focus-visible:after:border-2 web:focus-visible:after:border-white web:focus-visible:after:outline-2 web:focus-visible:after:outline-ui-primary',
  around:
    'web:has-[>:focus-visible]:after:pointer-events-none web:has-[>:focus-visible]:after:absolute web:has-[>:focus-visible]:after:inset-0.5 web:has-[>:focus-visible]:after:rounded-md web:has-[>:focus-visible]:after:border-2 web:has-[>:focus-visible]:after:border-white web:has-[>:focus-visible]:after:outline-2 web:has-[>:focus-visible]:after:outline-ui-primary',
};
