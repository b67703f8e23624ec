/*
 * The list that opens from a count, with the names of the members and, below them, the action for
 * this answer. It asks the server each time it mounts, so it may be newer than the count on the
 * button.
 */
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import type { ReactNode } from 'react'
import type { OpenMenuProps } from '~/_components/Buttons/ButtonWithMenu'
import { DefaultListMenu } from '~/_components/Menus/DefaultListMenu'
import { type ResponseFilter, usePostViewerInputStats } from '~/graphql/hooks/posts/postsHooksIndex'
import { countOf } from './countOf'

interface ViewerInputListMenuProps extends OpenMenuProps {
  postId: number
  headerText: string
  responseFilter: ResponseFilter
  /** What can be done about those in the list. */
  footerComponent?: ReactNode
}

/** Who gave an answer, as the server knows it now. */
export function ViewerInputListMenu({
  postId,
  headerText,
  responseFilter,
  footerComponent,
  ...menu
}: ViewerInputListMenuProps) {
  // The reply also fills the cache, from which the footer for attendees reads its recipients. The
  // post and the filter must therefore be the same in both places. The footer waits until the
  // count is above 0, so there is no action while loading or for an empty list.
  const { loading, error, data } = usePostViewerInputStats({ postId, responseFilter }, 'network-only')
  return (
    <DefaultListMenu
      icon={faUsers}
      headerText={headerText}
      items={data?.users?.map(({ user }) => ({ value: user?.displayName }))}
      loading={loading}
      error={error}
      footerComponent={countOf(responseFilter, data?.counts) > 0 && footerComponent}
      {...menu}
    />
  )
}
