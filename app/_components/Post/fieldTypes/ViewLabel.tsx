/*
 * Draws its children as a small chip, no wider than they need. Empty children, such as an empty
 * text, give nothing at all, so that no bare chip stands above a value.
 */
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Chip = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  boxSizing: 'border-box',
  width: 'fit-content',
  minHeight: '2rem',
  marginBottom: '0.25rem',
  padding: '0.25rem 0.5rem',
  borderRadius: 6,
  background: theme.color.neutral[100],
  color: theme.color.neutral[600],
}))

/** The name of a field where its value is read. */
export const ViewLabel = ({ children }: { children?: ReactNode }) =>
  children ? (
    <Chip>
      <T6>{children}</T6>
    </Chip>
  ) : null
