import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { type WrappedFieldProps, withInputWrapper } from './withInputWrapper'

const Frame = styled('div')(({ theme }) => ({
  boxSizing: 'border-box',
  padding: '0.5rem',
  border: `2px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
}))

interface FieldFrameProps extends WrappedFieldProps {
  children?: ReactNode
}

/** A captioned frame around several fields. */
export const FieldGroup = withInputWrapper(({ id, children, 'aria-labelledby': labelledBy }: FieldFrameProps) => (
  <Frame id={id} role="group" aria-labelledby={labelledBy}>
    {children}
  </Frame>
))
