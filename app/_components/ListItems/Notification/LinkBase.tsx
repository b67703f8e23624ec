import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { readableInk, styled, TextBody } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Label = styled(TextBody)({ flex: 1, minWidth: 0, textAlign: 'left' })
const Frame = styled(Button)(({ theme, quaternary }) => ({
  '& .icon': { color: quaternary ? readableInk(theme.color.primary, theme) : theme.color.primaryText },
}))

interface LinkBaseProps
  extends Pick<
    ButtonProps,
    'onClick' | 'leftIcon' | 'rightIcon' | 'leftIconComponent' | 'rightIconComponent' | 'padded'
  > {
  label?: ReactNode
  selected?: boolean
}

/** A row drawn as a button with icons. */
export const LinkBase = ({ label = '', selected = false, ...button }: LinkBaseProps) => (
  <Frame type="button" quaternary={!selected} aria-current={selected || undefined} {...button}>
    <Label>{label}</Label>
  </Frame>
)
