import { styled, T5 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Label = styled(T5)(({ theme }) => ({
  marginBottom: '0.5rem',
  color: theme.color.neutral[500],
  '&::first-letter': { textTransform: 'uppercase' }, // some phrases also stand within a sentence
}))

/** Stands above what it names. */
export const StyledLabel = ({ label }: { label: ReactNode }) => <Label as="h3">{label}</Label>
