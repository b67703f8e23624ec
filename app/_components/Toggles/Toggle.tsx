import { styled } from 'kits/settings-theme/themeIndex'
import { BadgedTab } from '~/_components/Tabs/BadgedTab'

export const Toggle = styled(BadgedTab)(({ theme: { color } }) => ({
  minHeight: '2.25rem',
  borderRadius: '0.375rem',
  background: color.neutral[100],
  transition: 'background-color 150ms',
  '&, &.Mui-selected': { color: color.neutral[600] },
  '&.Mui-selected': { background: color.white },
}))
