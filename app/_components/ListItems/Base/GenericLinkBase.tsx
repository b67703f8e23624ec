/*
 * Wraps the kit's button as a list row that grows with its content. `selected` drives both the
 * look, by switching `quaternary` off, and `aria-current`, which is left out when false.
 */
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { cardShadow, readableInk, styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Frame = styled(Button)(({ theme, quaternary }) => ({
  height: 'auto',
  minHeight: '2.5rem',
  boxShadow: cardShadow(theme),
  '& .focus-ring': { inset: 0 }, // lists cut off what stands out of their rows
  '& .icon': { color: quaternary ? readableInk(theme.color.primary, theme) : theme.color.primaryText },
}))

/**
 * Callers can't choose `type` or `quaternary`: both are set after the spread.
 */
export interface GenericLinkBaseProps extends Pick<ButtonProps, 'onClick' | 'padded' | 'ref'> {
  children?: ReactNode
  selected?: boolean
}

/** A row drawn as a wide button. */
export const GenericLinkBase = ({ children, selected = false, ...button }: GenericLinkBaseProps) => (
  <Frame {...button} type="button" quaternary={!selected} aria-current={selected || undefined}>
    {children}
  </Frame>
)
