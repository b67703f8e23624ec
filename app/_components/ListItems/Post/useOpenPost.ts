import { isEqual } from 'es-toolkit'
import { useEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { useRouteParams } from 'kits/router/Switch'
import { type MouseEvent, useCallback } from 'react'
import { plainPath } from '~/_helpers/location/plainPath'
import type { ListedPost } from '~/graphql/gql/src/posts/fragments/postListFields'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { useLocalReadPostContext } from '~/navigation/LocalReadPostContext'
import { RightDrawerType } from '~/navigation/RightDrawerType'
import { getPostPath } from './getPostPath'

export type OpenPost = (post: Pick<ListedPost, 'id' | 'draft'>, event: MouseEvent) => void

/**
 * Opens a post beside the list that it stands in, a draft in the right drawer. A dialog around the list makes way. The
 * function stays the same.
 */
export function useOpenPost(): OpenPost {
  const latest = useLatest({
    history: useHistory(),
    params: useRouteParams(),
    readPosts: useLocalReadPostContext(),
    drawer: useDrawerContext(),
    dialog: useEnclosingModal(),
  })
  return useCallback(
    ({ id, draft }, event) => {
      const { history, params, readPosts, drawer, dialog } = latest.current
      if (draft) {
        readPosts?.addReadPostId(id)
        const drawerProps = { postId: id }
        const isOpen = drawer?.isRightDrawerOpen && isEqual(drawer.rightDrawerProps, drawerProps)
        // a draft that is being written stays as it is
        const request = isOpen ? {} : { type: RightDrawerType.draftPost, drawerProps }
        drawer?.toggleRightDrawer({ open: true, ...request })(event)
        event.preventDefault() // on a phone the list stays under the drawer
        return
      }
      const { pathname, search } = history.location
      const path = getPostPath(history.location, params, id)
      const isOpen = path === plainPath(pathname) + search
      const showPost = () => {
        readPosts?.addReadPostId(id)
        if (isOpen) dialog?.leaveModal()
        else dialog?.closeModal() // what is unsaved in it was asked about on the way
      }
      if (isOpen) showPost()
      else history.push(path, showPost) // a double click takes one step back, too
    },
    [latest],
  )
}
