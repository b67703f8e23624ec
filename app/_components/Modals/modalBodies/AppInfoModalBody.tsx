/*
 * Lists the app's name, its id and, where it can be found, the bundle id of the mobile app, all
 * taken from the app settings.
 */
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'

const Fields = styled('dl')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.75rem',
  boxSizing: 'border-box',
  minWidth: '15rem',
  margin: 0,
  dt: { margin: '0 0.25rem 0.25rem' },
  dd: {
    display: 'flex',
    alignItems: 'center',
    boxSizing: 'border-box',
    minHeight: '2.5rem',
    margin: 0,
    padding: '0.5rem',
    borderRadius: 6,
    background: theme.color.neutral[100],
    overflowWrap: 'anywhere',
  },
}))

/** What the support needs to know of the tenant. */
export default function AppInfoModalBody() {
  const { app_name, vapp_id, mobile_info } = useAppSettings()
  // Takes the `id` parameter out of the link, up to the next "&" or "#": "?id=org.harbour&hl=en"
  // gives "org.harbour". The `\b` keeps a parameter such as "appid" from matching. No link gives
  // undefined.
  const bundleId = /\bid=([^&#]+)/.exec(mobile_info?.android_app_link ?? '')?.[1]
  // The keys are the translation ids of the labels, and their order is that of the rows. Without a
  // bundle id its row is left out.
  const fields = { app_name, app_id: vapp_id, ...(bundleId && { mobile_app_bundle: bundleId }) }
  return (
    <Fields>
      {Object.entries(fields).map(([phrase, value]) => (
        <div key={phrase}>
          <T6 as="dt">
            <Translate id={phrase} />
          </T6>
          <T6 as="dd">{value}</T6>
        </div>
      ))}
    </Fields>
  )
}
