import { buttonsInView, keepClear } from 'kits/settings-theme/buttonsInView'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import type { CSSProperties, ReactNode } from 'react'

const Buttons = styled('div')(({ theme }) => ({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'flex-end',
  gap: '0.5rem',
  minHeight: '2.5rem', // it keeps its room while there is nothing to confirm
  '[role=dialog] &:last-child': buttonsInView(theme),
}))

interface ModalButtonsProps {
  style?: CSSProperties
  /** Why the last press has failed: it stays in view with the buttons. */
  error?: ReactNode
  children: ReactNode
}

/** The buttons that end a dialog, at its right. */
export const ModalButtons = ({ style, error, children }: ModalButtonsProps) => (
  <Buttons ref={keepClear} style={style}>
    {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
    {children}
  </Buttons>
)
