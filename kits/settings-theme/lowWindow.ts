/** A phone on its side with its keyboard open: nothing stays in view there beside what is written, it all scrolls. */
export const LOW_WINDOW = '(max-height: 20rem)'
