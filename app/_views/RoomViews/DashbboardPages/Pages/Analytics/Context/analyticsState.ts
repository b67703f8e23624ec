import dayjs from 'dayjs'
import { createFieldReducer } from 'kits/react-tools/createFieldReducer'
import { enumeration } from '~/types/enumeration'

/** All views, or the members behind them. */
export const ViewToggleType = enumeration('overall', 'unique')
export type ViewToggleType = keyof typeof ViewToggleType

/** How much members use the room. */
export const UserViewToggleType = enumeration('top', 'middle', 'low')
export type UserViewToggleType = keyof typeof UserViewToggleType

export const EngagementMethodType = enumeration('appEmail', 'email', 'notEngaged')
export type EngagementMethodType = keyof typeof EngagementMethodType

interface AnalyticsState {
  /** The month, as "2025-05". */
  date: string
  pageView: ViewToggleType
  viewsByBrowser: ViewToggleType
  userPageView: UserViewToggleType
  engagementMethod: EngagementMethodType
}

/** The last month that is over: the running one says little yet. */
export const getInitialState = (): AnalyticsState => ({
  date: dayjs().subtract(1, 'month').format('YYYY-MM'),
  pageView: 'overall',
  viewsByBrowser: 'overall',
  userPageView: 'top',
  engagementMethod: 'appEmail',
})

export const reducer = createFieldReducer<AnalyticsState>()({
  setDate: 'date',
  setPageView: 'pageView',
  setViewsByBrowser: 'viewsByBrowser',
  setUserPageView: 'userPageView',
  setEngagementMethod: 'engagementMethod',
})
