import { styled } from 'kits/settings-theme/themeIndex'

/** The buttons that end a dialog, at its right. */
export const ModalButtons = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'flex-end',
  gap: '0.5rem',
})
