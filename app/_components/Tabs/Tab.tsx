import { styled } from 'kits/settings-theme/themeIndex'
import { BadgedTab, type BadgedTabProps } from './BadgedTab'

export type TabProps = BadgedTabProps

export const Tab = styled(BadgedTab)(({ theme: { color }, textColor }) => ({
  minHeight: '2.5rem',
  '&, &.Mui-selected': { color: textColor === 'secondary' ? color.white : color.neutral[600] },
  '&.Mui-focusVisible': { outlineColor: 'currentColor' },
}))
