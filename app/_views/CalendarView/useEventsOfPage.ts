import type { DatesSetInfo } from '@fullcalendar/react'
import { useCallback, useEffect, useEffectEvent, useReducer, useState } from 'react'
import { useRecurringEventsDoneProcessing } from '~/graphql/hooks/posts/postsHooksIndex'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { useSearchForEvents } from '~/graphql/hooks/search/searchHooksIndex'
import { monthsOfPage } from './widgetDates'

export interface CalendarPage {
  start: Date
  /** The first instant that is no part of it. */
  end: Date
  title: string
  /** As the widget calls it. */
  view: string
  /** In ms, before its events are asked for: months that are only passed on the way to another one need none. */
  pause: number
}

/** The page that the widget shows, and the events of the months that it touches, asked for whenever it is shown. */
export function useEventsOfPage(roomId?: number) {
  const { searchEvents, loading, data } = useSearchForEvents()
  const [page, setPage] = useState<CalendarPage>()
  const [answered, setAnswered] = useState<{ page: CalendarPage; error?: Error }>()
  const [round, searchAgain] = useReducer((count: number) => count + 1, 0)
  // the single events of a new series are there
  useListReloads(useRecurringEventsDoneProcessing({ folderId: null }), searchAgain)

  const search = useEffectEvent(async (page: CalendarPage, isLeft: () => boolean) => {
    const searches = monthsOfPage(page).map((monthYear) => searchEvents({ monthYear, roomId }))
    const answers = await Promise.allSettled(searches)
    const failed = answers.find((answer) => answer.status === 'rejected')
    if (!isLeft()) setAnswered({ page, error: failed?.reason })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: another round asks for the same page
  useEffect(() => {
    if (!page) return
    let isLeft = false
    const timer = setTimeout(() => search(page, () => isLeft), page.pause)
    return () => {
      isLeft = true
      clearTimeout(timer)
    }
  }, [page, round])

  const showPage = useCallback(({ start, end, view }: DatesSetInfo) => {
    setPage((before) => ({ start, end, title: view.title, view: view.type, pause: before ? 200 : 0 }))
  }, [])
  return {
    page,
    showPage,
    searchAgain,
    loading,
    /** Why events are missing. It stays until there is another answer, also while the member turns to another page. */
    error: answered?.error,
    /** Only then no events mean that there are none. */
    isKnown: !!page && answered?.page === page && !answered.error,
    data,
  }
}
