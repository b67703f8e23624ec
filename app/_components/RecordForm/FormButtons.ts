import { styled } from 'kits/settings-theme/themeIndex'

/** For what stands above the buttons: whatever gets the focus there comes out from behind them. */
export const clearOfButtons = { '& *': { scrollMarginBottom: '9rem' } }

/** The end of a card or a dialog, in view however long the form is, with the reason of a failed save. */
export const FormButtons = styled('div')(({ theme }) => ({
  position: 'sticky',
  bottom: 0,
  '[role=dialog] &': { bottom: '-1rem' }, // the form would show in the dialog's padding below them
  '[role=dialog] [role=tabpanel] &': { bottom: 0 }, // which tabs don't have
  zIndex: 4, // text editors lay buttons of their own over their text
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.5rem',
  margin: '0 -1rem -1rem',
  padding: '1rem',
  borderTop: `1px solid ${theme.color.neutral[100]}`,
  borderRadius: '0 0 6px 6px',
  background: theme.color.white,
  '&:not(:has(button))': { display: 'none' },
}))
