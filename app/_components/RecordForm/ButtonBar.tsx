import { ignoreRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { buttonsInView, keepClear } from 'kits/settings-theme/buttonsInView'
import { styled } from 'kits/settings-theme/themeIndex'
import type { CSSProperties, ReactNode } from 'react'

const Bar = styled('div')(({ theme }) => ({
  ...buttonsInView(theme),
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'flex-end',
  gap: '0.5rem',
  padding: '1rem',
  borderTop: `1px solid ${theme.color.neutral[100]}`,
  boxShadow: 'none',
  '&:not(:has(button))': { display: 'none' },
  '@media (max-height: 30rem)': { padding: '0.5rem 1rem' },
}))

export interface ButtonBarProps {
  style?: CSSProperties
  /** The buttons, below what keeps them from their work. */
  children: ReactNode
}

/** The end of a card or dialog in which something is written: in view however long that is. */
export const ButtonBar = ({ style, children }: ButtonBarProps) => (
  // the buttons may come to where a double click has opened the form
  <Bar ref={keepClear} style={style} onClickCapture={ignoreRepeatedClick}>
    {children}
  </Bar>
)
