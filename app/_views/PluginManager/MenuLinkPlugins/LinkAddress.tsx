import { faKey } from '@fortawesome/free-solid-svg-icons/faKey'
import { faLink } from '@fortawesome/free-solid-svg-icons/faLink'
import { Icon } from 'kits/icons/iconIndex'
import { useHistory } from 'kits/router/AppRouter'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { windowHeldBack } from '~/_helpers/openFramed'
import { PhraseError } from '~/_translate/PhraseError'
import type { PluginDetails } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { getPluginUrl, openSSOLink } from './pluginLinkUtils'

const Row = styled('button')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.25rem',
  maxWidth: '100%',
  height: '2.5rem',
  padding: '0 0.5rem 0 0',
  border: 0,
  borderRadius: 6,
  background: 'none',
  color: theme.color.neutral[500],
  cursor: 'pointer',
  '@media (min-width: 30.01rem)': { marginBottom: '-0.5rem' }, // the card ends with it
  '@media (hover: hover)': { '&:hover': { background: theme.color.neutral[50] } },
}))
const Address = styled(T6)({
  minWidth: 0,
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
  fontWeight: 400,
})

const refused = new PhraseError('plugin_link_access_notice', "You don't have access to this link")

/** Where a link leads for the administrator, who can follow it. */
export function LinkAddress({ options }: { options: PluginDetails['options'] }) {
  const { url, sendSession, includeSessionKey, params, deepLink, isSSOLink, submitType } = options
  const { data: user } = useUser()
  const history = useHistory()
  const { run } = useAction({ failure: 'toast' })
  const link = { baseUrl: url, params, user, deepLink, history }
  // The keys open the administrator's account: they have no place on a page that others may see.
  const shown = getPluginUrl(link)
  if (!shown) return null

  const open = () =>
    run(async () => {
      const address = getPluginUrl({ ...link, sendSession, includeSessionKey })
      if (!isSSOLink) return void openExternal(address)
      const hasOpened = await openSSOLink({ src: address, submitType }).catch(() => undefined)
      if (!hasOpened) throw hasOpened === false ? windowHeldBack : refused
    })
  return (
    <Row type="button" title={shown} onClick={open}>
      <Icon icon={faLink} size={1.5} />
      {isSSOLink && <Icon icon={faKey} size={1.5} />}
      <Address>{shown}</Address>
    </Row>
  )
}
