import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentPropsWithRef } from 'react'

export const ToastVariant = { default: 'default', error: 'error' } as const
export type ToastVariant = (typeof ToastVariant)[keyof typeof ToastVariant]

const Box = styled('div')(({ theme }) => ({
  boxSizing: 'border-box',
  minWidth: '12rem',
  maxWidth: '100%',
  maxHeight: '100%', // of the room that is left for one that shrinks
  overflowY: 'auto',
  padding: '0.5rem 0.75rem',
  overflowWrap: 'anywhere',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
  background: theme.color.white,
  boxShadow: theme.shadow.big,
  color: theme.color.neutral[600],
  font: `600 0.875rem/1.25rem ${theme.font.family}`,
  '&[role=alert]': { borderLeft: `0.25rem solid ${theme.color.errorColor || theme.color.primary}` },
}))

export interface ToastFrameProps extends ComponentPropsWithRef<'div'> {
  variant?: ToastVariant
  /** A CSS width; the box fits its content without one. */
  width?: string
}

/** The box of every toast. Errors are read out at once, others when the screen reader pauses. */
export const ToastFrame = ({ variant, width, style, ...rest }: ToastFrameProps) => (
  <Box role={variant === ToastVariant.error ? 'alert' : undefined} style={{ width, ...style }} {...rest} />
)
