/*
 * Draws a whole page for a browser that can't run the client: the app's logo if it has one, a row
 * of browser icons and the explanation beneath. Icons and words come from `supportedBrowsers`,
 * logo and name from the app settings, so a settings provider and a theme must stand above it.
 * `withCompatibleBrowserCheck` loads it by `lazy`, which needs the default export.
 */
import { Icon } from 'kits/icons/iconIndex'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { explanation, supportedBrowsers } from './supportedBrowsers'

const Page = styled('main')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  boxSizing: 'border-box',
  width: '100%',
  height: '100%',
  paddingTop: '5rem',
  color: theme.color.neutral[600],
}))
const Logo = styled('img')({ maxWidth: 'calc(100vw - 2rem)' })
const Browsers = styled('div')({ display: 'flex', marginTop: '5rem' })
const BrowserIcon = styled(Icon)({ margin: '1rem', fontSize: '4rem' })
/**
 * The smaller width holds: with 16px to the rem, a window of 375px gives 375 - 48 = 327px, a wide
 * one 400px.
 */
const Explanation = styled(T4)({ width: '25rem', maxWidth: 'calc(100vw - 3rem)', textAlign: 'center' })

export default function UnsupportedBrowserWarning() {
  const { app_logo, app_name } = useAppSettings()
  return (
    <Page>
      {app_logo && <Logo src={app_logo} alt={app_name} />}
      <Browsers>
        {supportedBrowsers.map(({ name, icon, url }) => (
          <BrowserIcon key={name} icon={icon} size={4} label={name} onClick={() => openExternal(url)} />
        ))}
      </Browsers>
      <Explanation>{explanation}</Explanation>
    </Page>
  )
}
