/*
 * Shows a label in a grey box with no input and no state.
 */
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

/**
 * The child may shrink below the width of its content, so a long label wraps inside the box where
 * it would otherwise stick out.
 */
const Box = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  boxSizing: 'border-box',
  minHeight: '2.5rem',
  marginBottom: '0.5rem',
  padding: '0.375rem 0.5rem',
  borderRadius: 6,
  backgroundColor: theme.color.neutral[100],
  color: theme.color.neutral[600],
  '& > *': { minWidth: 0 },
}))

export interface ReadOnlyFieldProps {
  label?: ReactNode
  className?: string
}

/** Looks like a field at rest and only shows its text. */
export const ReadOnlyField = ({ label, className }: ReadOnlyFieldProps) => (
  <Box className={className}>
    <T6>{label}</T6>
  </Box>
)
