import { darken, styled } from '@mui/material/styles'
import { defaultPrimaryColor, defaultTheme } from '../theme/defaultTheme'

/** Looks the same in every theme: the tenant's colours may be what is missing. */
export const RecoveryButton = styled('button')({
  padding: '0.75rem 1rem',
  border: 0,
  borderRadius: 6,
  background: defaultPrimaryColor,
  color: '#ffffff',
  font: `700 0.875rem/1rem ${defaultTheme.font.family}`,
  cursor: 'pointer',
  transition: 'background-color 150ms',
  '&:hover, &:active': { background: darken(defaultPrimaryColor, 0.15) },
})
