/*
 * Describes the figures of a room's use and reads them on demand, a month at a time. Nothing is
 * asked until the caller runs `getAnalyticsDashboard` with a month; the answer then appears as
 * `data`.
 */
import type { AvatarUser } from 'kits/content/UserAvatar'
import { useCallback } from 'react'
import { GET_ANALYTICS_DASHBOARD } from '~/graphql/gql/src/dashboards/query/getAnalyticsDashboard'
import { useLazyAnswer } from '~/graphql/polyfill/useLazyQuery'

export interface ViewedItem {
  id: number
  name?: string | null
  views?: number
  href: string
}
export type ViewingMember = AvatarUser & { id: number; displayName?: string | null; views?: number }
/** All views, or the members behind them. */
export type ViewToggleType = 'overall' | 'unique'
/** How much members use the room. */
export type UserViewToggleType = 'top' | 'middle' | 'low'
export type EngagementMethodType = 'appEmail' | 'email' | 'notEngaged'

/**
 * Each part may be missing, and nothing checks the answer against this shape, so readers have to
 * cope with gaps.
 */
export interface RoomFigures {
  postsCount?: number
  commentsCount?: number
  attachmentsCount?: number
  /** A value for each category. */
  pageViews?: Partial<Record<ViewToggleType, { categories?: string[]; values?: number[] }>>
  viewsByBrowser?: Partial<Record<ViewToggleType, { name: string; y: number }[]>>
  mostViewedPosts?: ViewedItem[]
  mostViewedAttachments?: ViewedItem[]
  mapData?: { latitude: number; longitude: number; deviations?: number | null }[]
  userPageViews?: Partial<Record<UserViewToggleType, { users?: ViewingMember[]; range?: string | number | null }>>
  userEngagementMethod?: Partial<Record<EngagementMethodType, ViewingMember[]>>
}

/** How a room was used in a month, such as "2025-05". */
export function useAnalyticsDashboard({ roomId }: { roomId: string }) {
  const [ask, { answer, ...state }] = useLazyAnswer(GET_ANALYTICS_DASHBOARD)
  // The room's id comes as text, while the query takes a number. The function changes only with
  // the room or `ask`, so an effect that depends on it asks again for another room.
  const getAnalyticsDashboard = useCallback(
    (date: string) => ask({ input: { roomId: Number.parseInt(roomId, 10), date } }),
    [ask, roomId],
  )
  return { ...state, getAnalyticsDashboard, data: answer as RoomFigures | undefined }
}
