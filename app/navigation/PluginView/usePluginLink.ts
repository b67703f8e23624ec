import { isNativeShell } from 'kits/session-native/nativeShell'
import { useState } from 'react'
import { useLocation, useNavigationType } from 'react-router'
import { getPluginUrl } from '~/_views/PluginManager/MenuLinkPlugins/pluginLinkUtils'
import type { Plugin } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { NOTED_BY_PAGE } from '~/plugins/vFrame/useVFrameChangeHash'

/**
 * The place that the member has last gone to. A framed page that notes its own place behind the "#" replaces the entry:
 * that is no new visit, and must not open the page anew.
 */
function useVisit() {
  const location = useLocation()
  const isNote = useNavigationType() === 'REPLACE' && location.state === NOTED_BY_PAGE
  const [visit, setVisit] = useState(location)
  if (isNote || visit === location) return visit
  setVisit(location)
  return location
}

/** How a menu link opens for the member: its address, and what its settings say of the way. */
export function usePluginLink({ id, label, typeSpecificProps }: Plugin) {
  const { data: user } = useUser()
  const visit = useVisit()
  const { url, hasCustomMobileUrl, mobileUrl, ...settings } = typeSpecificProps ?? {}
  const { sendSession, includeSessionKey, params, deepLink } = settings
  const address = getPluginUrl({
    baseUrl: (isNativeShell() && hasCustomMobileUrl && mobileUrl) || url,
    ...{ sendSession, includeSessionKey, params, deepLink, user },
    history: { location: visit },
  })
  const screenType: string = settings.screenType || 'external'
  const isInside = screenType === 'wide' || screenType === 'modal'
  const isSSOLink = Boolean(settings.isSSOLink)
  const link = {
    id,
    address,
    screenType,
    isSSOLink,
    submitType: String(settings.submitType ?? ''),
    /** The field of the member's profile that holds the address instead. */
    profileFieldName:
      settings.isLinkInUserProfile && !isInside && !isSSOLink ? String(settings.profileFieldName ?? '') : undefined,
  }
  return {
    ...link,
    title: String(settings.title || label || ''),
    /** Each new value means that the link is to be opened once more. */
    opening: JSON.stringify([visit.key, link]),
  }
}
export type PluginLink = ReturnType<typeof usePluginLink>
