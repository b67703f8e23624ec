/*
 * Gives link rows and button rows one look. `LinkRow` goes to an address and asks for the details
 * in the same press, while `ButtonRow` only calls its handler.
 */
import type { Theme } from '@mui/material/styles'
import { Icon, type IconProps } from 'kits/icons/iconIndex'
import { readableInk, styled, TextBody } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { Link } from 'react-router'
import { SkipToDetails, useSetShowDetails } from '~/navigation/SplitPane'

/**
 * Hover and `aria-current` weigh the same in CSS, so their order matters: the later one keeps the
 * background of a selected row under the pointer.
 */
const look = ({ theme }: { theme: Theme }) => ({
  display: 'flex',
  alignItems: 'center',
  minHeight: '2.5rem',
  padding: '0.125rem 0.75rem 0.125rem 0.25rem',
  color: theme.color.neutral[600],
  textDecoration: 'none',
  transition: 'background-color 150ms',
  '& > .icon': { color: readableInk(theme.color.primary, theme) },
  '@media (hover: hover)': { '&:hover': { background: theme.color.neutral[50] } },
  '&[aria-current]': { background: theme.color.derivedSecondary },
  '&[aria-current], &[aria-current] > .icon': { color: theme.color.derivedSecondaryText },
  // The card around it would cut off a ring outside.
  '&:focus-visible': { borderRadius: 6, outlineOffset: -2 },
})
const Frame = styled(Link)(look)
/**
 * Takes the browser's own button style away, so that it looks like the link.
 */
const ButtonFrame = styled('button')(look, {
  boxSizing: 'border-box',
  width: '100%',
  border: 0,
  background: 'none',
  font: 'inherit',
  textAlign: 'start',
  cursor: 'pointer',
})
/**
 * Without `minWidth: 0` a flex item may refuse to get narrower than its content.
 */
const Label = styled(TextBody)({ minWidth: 0, overflowWrap: 'anywhere' })

interface LinkRowProps extends Pick<IconProps, 'icon' | 'iconComponent'> {
  to: string
  /** It leads to what the details show. */
  selected?: boolean
  children?: ReactNode
}

/** The content of a row that leads to something beside the list. */
export function LinkRow({ to, selected = false, children, ...icon }: LinkRowProps) {
  // Needed beside the link, since pressing the row of the address already open leads nowhere new
  // but should still show the details.
  const setShowDetails = useSetShowDetails()
  // `selected || undefined` leaves the attribute out. React would write false as
  // `aria-current="false"`, which the selector `[aria-current]` also matches.
  return (
    <>
      <Frame to={to} aria-current={selected || undefined} onClick={() => setShowDetails(true)}>
        <Icon {...icon} />
        <Label>{children}</Label>
      </Frame>
      {selected && <SkipToDetails />}
    </>
  )
}

interface ButtonRowProps extends Pick<IconProps, 'icon'> {
  onClick: () => void
  children: ReactNode
}

/** A row that opens something over the screen. */
export const ButtonRow = ({ icon, onClick, children }: ButtonRowProps) => (
  <ButtonFrame type="button" onClick={onClick}>
    <Icon icon={icon} />
    <Label>{children}</Label>
  </ButtonFrame>
)
