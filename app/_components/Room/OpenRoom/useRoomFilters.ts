import { useLatest } from 'kits/react-tools/useLatest'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { useState } from 'react'
import { useLocation, useNavigationType } from 'react-router'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { useUpdateSearchParams } from '~/_helpers/location/useUpdateSearchParams'

/**
 * What the address keeps is read from it. The keyword also outlasts links within the room that don't carry it, unless they
 * lead to posts of their own, as by a type.
 */
function useKeyword(roomId: string) {
  const { q = '', type } = useQueryParams()
  const [keyword, setKeyword] = useState(q)
  const { key } = useLocation()
  const isLink = useNavigationType() === 'PUSH'
  useOnChange(roomId, () => setKeyword(q))
  useOnChange(key, () => {
    if (q || type || !isLink) setKeyword(q)
  })
  return [keyword, setKeyword] as const
}

/** The filters of a room's feed, and what members change them by. Each change is one step in the browser's history. */
export function useRoomFilters(roomId: string, defaultFolder: string) {
  const { folder, unread } = useQueryParams()
  const [searchValue, setKeyword] = useKeyword(roomId)
  const { update, set } = useUpdateSearchParams()
  const hasFilterBox = !unread || !!searchValue
  const latest = useLatest({ roomId, hasFilterBox })

  return {
    searchValue,
    /** Unread posts alone are not searched, unless the address says so. */
    hasFilterBox,
    showUnread: !!unread,
    folderValue: folder || defaultFolder,
    onSearchValueChange(text: string) {
      // The filter box reports after a pause: by then it may be gone, or that of another room.
      if (latest.current.roomId !== roomId || !latest.current.hasFilterBox) return
      setKeyword(text)
      update({ key: 'q', value: text })
    },
    onShowUnreadChange: (showUnread: boolean) => update({ key: 'unread', value: showUnread ? '1' : '' }),
    onFolderValueChange: (value: string) => set({ key: 'q', value: searchValue }, { key: 'folder', value }),
  }
}
