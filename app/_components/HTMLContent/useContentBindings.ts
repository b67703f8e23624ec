import type { ContentClicks, ContentLookups } from 'kits/content/ContentRendererOptions'
import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback, useEffect, useRef } from 'react'
import { useOpenUserProfileModal } from '~/_components/Modals/useOpenUserProfileModal'
import { getTagSearchPath } from '~/_helpers/location/searchValue'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useLazySearch } from '~/graphql/hooks/search/searchHooksIndex'
import { useRootContext } from '~/Root/RootContext'

const toAlias = (text: unknown) => `${text ?? ''}`.trim().replace(/^@/, '').toLowerCase()

/** Shows the profile of the member whom a mention means; nothing when the search finds nobody. */
function useInlineMentionClick() {
  const { search } = useLazySearch({ type: 'user' })
  const latest = useLatest(useOpenUserProfileModal())
  // Only the latest click counts, and none once the text has gone.
  const wish = useRef<object>(undefined)
  useEffect(
    () => () => {
      wish.current = undefined
    },
    [],
  )
  return useCallback(
    async (text: string) => {
      const own = {}
      wish.current = own
      const answer = await search(text).catch(() => undefined)
      const found = (answer?.searchWithPagination?.results ?? []).map(({ typeSpecificProps }) => typeSpecificProps)
      // a search for "ben" may list Ruben first
      const member = found.find((each) => toAlias(each?.alias) === toAlias(text)) ?? found[0]
      if (member && wish.current === own) latest.current.openUserProfileModal({ userId: member.id })
    },
    [search, latest],
  )
}

/**
 * What the content kit asks of the client around it. The functions keep their identity: texts by the hundred would else be
 * drawn anew with each drawer that opens.
 */
export function useContentBindings(): ContentClicks & ContentLookups {
  const { domain_name, app_icon_url } = useAppSettings()
  const history = useHistory()
  const handleOnInlineMentionClick = useInlineMentionClick()
  const handleOnHashtagClick = useCallback((tag: string) => history.push(getTagSearchPath(tag)), [history])
  const handelOnInternalLinkClick = useCallback<NonNullable<ContentClicks['onInternalLinkClick']>>(
    ({ pathName, queryString }) => history.push(pathName + queryString),
    [history],
  )
  // Visitors read texts too, but have no session to ask the server with.
  const isVisitor = useRootContext()?.isLoggedIn === false
  const lookups = { useRoomHook: useRoom, usePostHook: usePost, onInlineMentionClick: handleOnInlineMentionClick }
  return {
    appDomainName: domain_name,
    appIconUrl: app_icon_url,
    onHashtagClick: handleOnHashtagClick,
    onInternalLinkClick: handelOnInternalLinkClick,
    ...(!isVisitor && lookups),
  }
}
