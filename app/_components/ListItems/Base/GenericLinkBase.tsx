import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Frame = styled(Button)(({ theme, quaternary }) => ({
  height: 'auto',
  minHeight: '2.5rem',
  '& .icon': { color: quaternary ? readableInk(theme.color.primary, theme) : theme.color.primaryText },
}))

export interface GenericLinkBaseProps extends Pick<ButtonProps, 'onClick' | 'padded'> {
  children?: ReactNode
  selected?: boolean
}

/** A row drawn as a wide button. */
export const GenericLinkBase = ({ children, onClick, selected = false, padded }: GenericLinkBaseProps) => (
  <Frame type="button" onClick={onClick} padded={padded} quaternary={!selected} aria-current={selected || undefined}>
    {children}
  </Frame>
)
