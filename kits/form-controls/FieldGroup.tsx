/*
 * Draws a bordered box with the ARIA role of a group around the fields it is given. Its id and its
 * name arrive as props and go straight onto the box.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { type WrappedFieldProps, withInputWrapper } from './withInputWrapper'

/**
 * noBorder stays off the div, which knows no such attribute; with it the style is false, so the
 * padding goes along with the border.
 */
const Frame = styled('div', { shouldForwardProp: (name) => name !== 'noBorder' })<{ noBorder?: boolean }>(
  ({ theme, noBorder }) =>
    !noBorder && {
      boxSizing: 'border-box',
      padding: '0.5rem',
      border: `2px solid ${theme.color.neutral[200]}`,
      borderRadius: 6,
    },
)

interface FieldFrameProps extends WrappedFieldProps {
  noBorder?: boolean
  children?: ReactNode
}

/** A captioned frame around several fields. */
export const FieldGroup = withInputWrapper(
  ({ id, noBorder, children, 'aria-label': name, 'aria-labelledby': labelledBy }: FieldFrameProps) => (
    <Frame id={id} noBorder={noBorder} role="group" aria-label={name} aria-labelledby={labelledBy}>
      {children}
    </Frame>
  ),
)
