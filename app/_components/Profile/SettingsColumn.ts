import { styled } from 'kits/settings-theme/themeIndex'

/** What a tab of settings shows below its title. */
export const SettingsColumn = styled('div')({
  boxSizing: 'border-box',
  width: '25rem',
  maxWidth: 'calc(100% - 1rem)',
  margin: '0 auto 1rem',
})
