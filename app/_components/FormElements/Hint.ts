import { styled, T7 } from 'kits/settings-theme/themeIndex'

/** What a field means, below it. */
export const Hint = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500], fontWeight: 600 }))
