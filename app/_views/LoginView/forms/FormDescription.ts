import { styled, T6 } from 'kits/settings-theme/themeIndex'

/** Explains what a form asks for. */
export const FormDescription = styled(T6)(({ theme }) => ({
  marginBottom: '1rem',
  color: theme.color.neutral[500],
  overflowWrap: 'break-word',
}))
