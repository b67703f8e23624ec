import { openConnectedPage } from 'kits/connected-pages/connectedPages'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { findWebAddress } from '~/_helpers/findWebAddress'
import { PhraseError } from '~/_translate/PhraseError'
import { openSSOLink } from '~/_views/PluginManager/MenuLinkPlugins/pluginLinkUtils'
import { useLazyMemberProfile } from '~/graphql/hooks/user/query/useLazyMemberProfile'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { NO_ACCESS } from './useOpening'
import type { PluginLink } from './usePluginLink'

/** Opens a page that is to know nothing of the client. With "noopener" the browser wouldn't tell whether it has opened. */
function openForeignPage(address: string) {
  if (isNativeShell()) {
    openExternal(address)
    return true
  }
  const page = window.open(address, '_blank')
  if (page) page.opener = null
  return page !== null
}

/** Returns what opens a link outside the client, and tells the member when that fails. It answers whether it did open. */
export function useOpenOutside({ address, isSSOLink, submitType, profileFieldName }: PluginLink) {
  const { data: user } = useUser()
  const { getMemberProfile } = useLazyMemberProfile()
  const { enqueueError } = useErrorSnackbar()

  const openFromProfile = async (fieldName: string) => {
    const profile = await getMemberProfile({ userId: user!.id })
    const text = profile.getMemberProfile?.customFormFields?.[fieldName]?.value
    if (!text) return false
    const found = await findWebAddress(`${text}`)
    if (!found) throw new PhraseError('profile_without_link', 'Link not found in user profile.')
    return openForeignPage(found)
  }

  return async () => {
    try {
      if (profileFieldName !== undefined) return await openFromProfile(profileFieldName)
      if (!isSSOLink) return openConnectedPage(address)
      return await openSSOLink({ src: address, submitType })
    } catch (error) {
      enqueueError(isSSOLink ? NO_ACCESS : error)
      return false
    }
  }
}
