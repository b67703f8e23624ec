/*
 * Lists a member's rooms through the shared paged query, which is told the field that holds the
 * list. What else that query returns is passed on unchanged.
 */
import { GET_ROOM_LIST } from '~/graphql/gql/src/rooms/query/getRoomList'
import { type PagedFetchPolicy, usePagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { enumeration } from '~/types/enumeration'

export const ROOM_LIST_PAGE_SIZE = 30

export const RoomListType = enumeration('completedCourses', 'sharedChats')
export type RoomListType = keyof typeof RoomListType

interface RoomListOptions {
  userId: number | string
  type?: RoomListType
  pageSize?: number
}

/** A member's rooms, page by page. Each tells what that member is in it. */
export function useRoomList({ userId, type, pageSize }: RoomListOptions, fetchPolicy?: PagedFetchPolicy) {
  // `||` rather than `??`: a page size of 0 also becomes 30.
  const { answer, ...rest } = usePagedQuery(GET_ROOM_LIST, {
    input: { id: Number(userId), type, pageSize: pageSize || ROOM_LIST_PAGE_SIZE },
    list: 'roomList',
    fetchPolicy,
  })
  return { ...rest, roomList: answer?.roomList ?? undefined }
}
