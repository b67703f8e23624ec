import { styled } from 'kits/settings-theme/themeIndex'

/** Unfolds with `data-open`. Its only child needs `minHeight: 0` and hides what doesn't fit. */
export const Fold = styled('div')({
  display: 'grid',
  gridTemplateRows: '0fr',
  transition: 'grid-template-rows 100ms',
  '&[data-open]': { gridTemplateRows: '1fr' },
  '@media (prefers-reduced-motion: reduce)': { transition: 'none' },
})
