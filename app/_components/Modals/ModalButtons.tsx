import { buttonsInView, keepClear } from 'kits/settings-theme/buttonsInView'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import type { CSSProperties, ReactNode } from 'react'
import { holdPress } from '~/_components/AutoComplete/untilNamed'
import { lockFieldsBeside } from './lockFieldsBeside'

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

function attend(buttons: HTMLDivElement) {
  const ends = [keepClear(buttons), lockFieldsBeside(buttons), holdPress(buttons)]
  return () => {
    for (const end of ends) end()
  }
}

/** The buttons that end a dialog, at its right. While one of them is `loading`, the fields beside them take no changes. */
export const ModalButtons = ({ style, error, children }: ModalButtonsProps) => (
  <Buttons ref={attend} style={style}>
    {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
    {children}
  </Buttons>
)
