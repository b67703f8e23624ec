import { styled, T5 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Label = styled(T5)(({ theme }) => ({
  marginBottom: '0.5rem',
  color: theme.color.neutral[500],
  '&::first-letter': { textTransform: 'uppercase' }, // some phrases also stand within a sentence
}))

interface StyledLabelProps {
  label: ReactNode
  /** `h2` where the title of the whole screen stands above it. */
  as?: 'h2' | 'h3'
}

/** Stands above what it names. */
export const StyledLabel = ({ label, as = 'h3' }: StyledLabelProps) => <Label as={as}>{label}</Label>
