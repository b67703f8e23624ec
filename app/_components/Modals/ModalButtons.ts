import { buttonsInView } from 'kits/settings-theme/buttonsInView'
import { styled } from 'kits/settings-theme/themeIndex'

/** The buttons that end a dialog, at its right. */
export const ModalButtons = styled('div')(({ theme }) => ({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'flex-end',
  gap: '0.5rem',
  '[role=dialog] &:last-child': buttonsInView(theme),
}))
