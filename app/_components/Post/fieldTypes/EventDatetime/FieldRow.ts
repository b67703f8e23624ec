import { styled } from 'kits/settings-theme/themeIndex'

/** Fields beside one another; the caption of the first and its error have the whole width. */
export const FieldRow = styled('div')({
  display: 'grid',
  columnGap: '0.5rem',
  '& > .input-wrapper:first-of-type': { display: 'contents' },
  '& > *, & > .input-wrapper:first-of-type > *': { gridRow: 2, minWidth: 0 },
  '& > .input-wrapper:first-of-type > :is([id$="-caption"], [id$="-error"])': { gridColumn: '1 / -1' },
  '& > .input-wrapper:first-of-type > [id$="-caption"]': { gridRow: 1 },
  '& > .input-wrapper:first-of-type > [id$="-error"]': { gridRow: 3 },
})
