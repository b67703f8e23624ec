/*
 * Prints a value as indented JSON. Undefined and functions, for which JSON.stringify returns
 * undefined, show as "nothing", while null shows as null.
 */
import { styled } from 'kits/settings-theme/themeIndex'

const Block = styled('pre')(({ theme }) => ({
  margin: 0,
  padding: '0.5rem',
  overflowX: 'auto',
  borderRadius: 6,
  background: theme.color.neutral[50],
  fontSize: '0.8125rem',
}))

/** A value as the program sees it. */
export const Code = ({ value }: { value: unknown }) => <Block>{JSON.stringify(value, null, 2) ?? 'nothing'}</Block>
