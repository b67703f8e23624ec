import type { Theme } from '@mui/material/styles'

/** One sheet for the whole list: its rows have no styles of their own. */
export const optionListLook = ({ color, shadow, mediaBreakpoints }: Theme) => ({
  '.MuiAutocomplete-paper': {
    background: color.white,
    color: color.neutral[600],
    boxShadow: shadow.medium,
    outline: `1px solid ${color.neutral[200]}`,
  },
  '.MuiAutocomplete-listbox': {
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    padding: '0.25rem',
    '.MuiAutocomplete-option': {
      flexShrink: 0,
      minHeight: '2.25rem',
      padding: '0.25rem 0.5rem',
      borderRadius: 6,
      // rows out of sight cost no layout
      contentVisibility: 'auto',
      containIntrinsicSize: 'auto 2.25rem',
      [`@media ${mediaBreakpoints.mobile}`]: { minHeight: '2.75rem' },
      '&:hover': { background: color.neutral[50] },
      // Enter takes this one, wherever the mouse lies
      '&.Mui-focused': { background: color.neutral[100] },
      // that a search is running shows below what can be chosen already, which would jump when it ends
      '&[aria-disabled=true]': {
        order: 1,
        position: 'sticky',
        bottom: '-0.25rem',
        background: color.white,
        opacity: 1,
      },
    },
  },
  '.fetching-more': { top: 'auto', right: '0.5rem', bottom: '0.5rem', left: 'auto', transform: 'none' },
})
