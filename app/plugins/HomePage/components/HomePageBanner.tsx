import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'

const Logo = styled('img')(({ theme }) => ({
  display: 'block',
  boxSizing: 'border-box',
  maxWidth: '100%',
  margin: '0 auto',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
}))

/** The tenant's logo. */
export function HomePageBanner() {
  const { app_logo } = useAppSettings()
  return app_logo ? <Logo src={app_logo} alt="App Logo" /> : null
}
