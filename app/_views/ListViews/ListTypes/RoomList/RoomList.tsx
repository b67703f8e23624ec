/*
 * Shows the posts of one room with the filters above them, or its archive when the address matches
 * that route. Search text, folder and unread choice are held by the room's list context, while the
 * address tells whether a folder was named and whether this is the archive. The folder is settled
 * first: without a matching option, the component redirects or shows a notice instead of the list.
 * After that, the two subscriptions pass their `reloads` to `PostList`, and membership decides
 * what an empty list says.
 */
import { faArrowLeft } from '@fortawesome/free-solid-svg-icons/faArrowLeft'
import { Button } from 'kits/buttons/buttonIndex'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Select } from 'kits/form-controls/formControlsIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { matchPatterns } from 'kits/router/Switch'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { generatePath, Navigate, useLocation, useNavigate } from 'react-router'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { ListPlaceholder } from '~/_components/ListItems/Placeholder/PostPlaceholder'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { canPostIn } from '~/_components/Post/canPostIn'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { UnreadControls } from '~/_views/ListViews/ListFilterComponents'
import {
  useAllPostsReadRoomSubscriptions,
  usePostPublishedInRoomSubscription,
} from '~/graphql/hooks/posts/postsHooksIndex'
import { useIsJoined } from '~/graphql/hooks/rooms/query/useIsJoined'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { routes } from '~/navigation/routes'
import { Filters, ListContent } from '../ListContent'
import { NoPosts } from '../PostList/NoPosts'
import { PostList } from '../PostList/PostList'
import { findFolder } from './findFolder'

const Muted = styled(T6)(({ theme }) => ({ color: theme.color.neutral[500] }))

/** The way back from some of the room's posts. */
function ShowAllPosts({ roomId }: { roomId: string }) {
  // The path is built from the room's id alone, so a folder or search in the address isn't taken
  // along.
  const navigate = useNavigate()
  return (
    <Button
      ref={usePassedFocus()}
      tertiary
      withBorder
      width="fit-content"
      text={<Translate id="show_all_posts" />}
      leftIcon={faArrowLeft}
      onClick={() => void navigate(generatePath(routes.room, { roomId }))}
    />
  )
}

/** The posts of the open room, or its archive. */
export function RoomList({ roomId }: { roomId: string }) {
  const { searchValue, showUnread, folderValue, folderOptions, showUnreadToggle, typeOverride, extraParams, ...open } =
    useRoomPostListContext()
  const { pathname } = useLocation()
  // An empty `?folder=` counts as no folder, just as a missing one does.
  const isNamedFolder = !!useQueryParams().folder
  const isArchive = !!matchPatterns(routes.roomArchived, false, pathname)
  // Both subscriptions are for this room; they reach the list through their `reloads`.
  const published = usePostPublishedInRoomSubscription({ roomId })
  const allRead = useAllPostsReadRoomSubscriptions({ roomId })
  const { data: user } = useUser()
  // An override wins over the archive: with both present the type is 'typeOverride', though the
  // archive's note above the list still shows.
  const type = typeOverride ? 'typeOverride' : isArchive ? 'archived' : 'rooms'
  // The id comes as text, while this lookup takes a number. The result is also the key of the list
  // below, so joining mounts the list anew.
  const isJoined = useIsJoined(Number(roomId))
  const folderLabel = useTranslate({ id: 'folder' })

  // An empty string when no option fits, which is what the check below goes by.
  const folder = findFolder(folderOptions, folderValue)
  // A named folder that the room lacks leads to the same path without its query: `?folder=99` is
  // dropped, and so are the other parameters. `replace` keeps the failed address out of the
  // history, or Back would return to it and be sent on again. Where no folder was named there is
  // nothing to drop, so a notice shows instead of a redirect to the same place. The hooks must
  // stay above this return.
  if (!folder)
    return isNamedFolder ? (
      <Navigate replace to={pathname} />
    ) : (
      <NoItemsInList labelId="no_folders" defaultText="No folders yet" />
    )
  // An empty list has three meanings, tried in this order. If the room counts the member as one
  // but `isJoined` is still false, the posts are yet to come and a placeholder shows. Members, and
  // others who have typed a search, are told that there are no posts. Whoever is left, neither a
  // member nor searching, is asked to join.
  return (
    <ErrorBoundary>
      <ListContent>
        <Filters>
          {open.hasFilterBox && <DebouncedFilter value={searchValue} onChange={open.onSearchValueChange} />}
          {isArchive || typeOverride ? (
            <ShowAllPosts roomId={roomId} />
          ) : (
            <Select
              aria-label={folderLabel}
              options={folderOptions}
              value={folder}
              onChange={({ target }) => open.onFolderValueChange(String(target.value))}
            />
          )}
          {isArchive && (
            <Muted>
              <Translate id="archived_posts" />
            </Muted>
          )}
          {showUnreadToggle && !isArchive && (
            <UnreadControls roomId={roomId} showUnread={showUnread} onUnreadChange={open.onShowUnreadChange} />
          )}
        </Filters>
        <PostList
          key={`${isJoined}`} // posts are for members: for others the list has come without them
          type={type}
          id={roomId}
          searchValue={searchValue}
          showUnread={showUnread}
          // There, nothing tells of the folder that the room starts with, or leads to the others.
          folderValue={isArchive && !isNamedFolder ? 'all' : folder}
          extraParams={extraParams}
          showUnreadToggle={showUnreadToggle}
          reloads={published.reloads}
          allRead={allRead.reloads}
          padded
          whenEmpty={
            open.room.isMember && !isJoined ? (
              <ListPlaceholder text={<Translate id="loading_posts" />} />
            ) : open.room.isMember || searchValue ? (
              <NoPosts {...{ type, searchValue, showUnread }} mayWrite={canPostIn(open.room, user?.id)} />
            ) : (
              <NoItemsInList labelId="join_to_read" defaultText="Join this room to follow what is written here" />
            )
          }
        />
      </ListContent>
    </ErrorBoundary>
  )
}
