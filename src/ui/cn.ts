import {clsx, type ClassValue} from 'clsx';
import {extendTailwindMerge} from 'tailwind-merge';

// Class names of `theme.css` that tailwind-merge would otherwise misinterpret.
const merge = extendTailwindMerge({
  extend: {theme: {'font-weight': ['regular'], text: ['md']}},
});

/** Joins class names. If two of them set the same property, the later one wins. */
export const cn = (...classes: ClassValue[]) => merge(clsx(classes));
