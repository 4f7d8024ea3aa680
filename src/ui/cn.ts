import {clsx, type ClassValue} from 'clsx';
import {extendTailwindMerge} from 'tailwind-merge';

// Own names of `theme.css` that would otherwise be taken for something else.
const merge = extendTailwindMerge({
  extend: {theme: {'font-weight': ['regular'], text: ['md']}},
});

/** Joins classes; of two that set the same thing, the later one stays. */
export const cn = (...classes: ClassValue[]) => merge(clsx(classes));
