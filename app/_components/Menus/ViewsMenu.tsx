/*
 * Shows two tabs of names, read and unread, from one call of the hook that the caller passes in.
 * Both tabs build their list through `list`, so they share the loading state, the error and
 * `onClose`. The post and comment around the menu come from context and not from props; they give
 * the footers their ids, and without a saved post there is no footer.
 */
import { faEye } from '@fortawesome/free-solid-svg-icons/faEye'
import { Icon } from 'kits/icons/iconIndex'
import { T4 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useCommentContext } from '~/_components/Post/CommentContext'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ScrollAdjustableTabHeader } from '~/_components/ScrollAdjustableTabHeader'
import { ListMenuHeader } from './DefaultListMenu'
import { ListMenuFrame } from './ListMenuFrame'
import type { MenuProps } from './Menu'
import { MenuList, type MenuListItem } from './MenuList'
import { SendDownloadCSVButton } from './SendDownloadCSVButton'
import { UnreadFooter } from './UnreadFooter'

interface Reader {
  id: number
  displayName: string | null
}
interface View {
  user: Reader | null
  /** False for a view made before the last edit. */
  sinceEdit: boolean | null
}

/**
 * A missing reader still gets a row, with neither id nor text, so rows and views keep the same
 * positions.
 */
const rowOf = (reader: Reader | null): MenuListItem => ({ id: reader?.id, value: reader?.displayName })

/**
 * Expects the views from before the edit to stand last, since one title goes in above the first of
 * them: flags true, true, false, false give index 2, so the title becomes the third of five rows.
 */
function readRows(views: View[]) {
  const rows = views.map(({ user }) => rowOf(user))
  // Compared with `false` itself, as `null` does not mark a view as old.
  const firstOld = views.findIndex(({ sinceEdit }) => sinceEdit === false)
  if (firstOld >= 0) rows.splice(firstOld, 0, { value: 'Views before last edit', disabled: true })
  return rows
}

export interface ViewsMenuProps extends Omit<MenuProps, 'id' | 'children'> {
  /** Of the post or the comment. */
  id: number
  useViewsUnreadsHook: (options: { id: number }) => {
    loading: boolean
    readError?: unknown
    data: { totalViews?: number | null; views: View[]; totalUnreads?: number | null; unreads: Reader[] }
  }
}

/** Who has read the post, or the comment, that it stands in, and who has not. */
export function ViewsMenu({ id, useViewsUnreadsHook, ...menu }: ViewsMenuProps) {
  const { loading, readError, data } = useViewsUnreadsHook({ id })
  const post = usePostContextState(({ saved }) => saved)
  const comment = useCommentContext()?.saved
  const { totalViews, totalUnreads } = data

  const list = (items: MenuListItem[], footerComponent: ReactNode) => (
    <MenuList
      items={items}
      loading={loading}
      error={items.length ? undefined : readError} // a list that is there stays readable
      footerComponent={footerComponent}
      onClose={menu.onClose}
    />
  )
  // A total of 0 or none gives an empty badge. `!!` turns a 0 into `false`, which React does not
  // draw, while it would print the number.
  const tabs = [
    {
      id: 'read',
      label: 'Read',
      badgeText: totalViews || '',
      component: list(readRows(data.views), !!totalViews && post && <SendDownloadCSVButton postId={post.id} />),
    },
    {
      id: 'unread',
      label: 'Unread',
      badgeText: totalUnreads || '',
      component: list(
        data.unreads.map(rowOf),
        post && (
          <UnreadFooter
            roomId={post.room?.id}
            postId={post.id}
            commentId={comment?.id}
            showCSVDownload={!!totalUnreads}
          />
        ),
      ),
    },
  ]
  const header = (
    <ListMenuHeader>
      <Icon icon={faEye} />
      <T4 as="h2">Views</T4>
    </ListMenuHeader>
  )
  return (
    <ListMenuFrame minWidth="15rem" aria-label="Views" {...menu}>
      <ScrollAdjustableTabHeader secondary headerComponent={header} tabs={tabs} />
    </ListMenuFrame>
  )
}
