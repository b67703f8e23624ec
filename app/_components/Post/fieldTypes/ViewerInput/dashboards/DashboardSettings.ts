import type { ReactNode } from 'react'
import type { ResponseFilter } from '~/graphql/hooks/posts/postsHooksIndex'
import type { Answer, ViewerInputOption } from '../ViewerInputOptions'

export interface DashboardProps {
  postId: number
  options: ViewerInputOption[]
  /** The answer of members who haven't given one. */
  defaultOption: Answer
}

/** Of the dialog in which the answers are managed. */
export interface Management {
  title: string
  /** Of the search. */
  placeholder?: string
  addCheckIn?: boolean
  /** The answer of whom a check-in is taken back. */
  checkInReverseStatus?: Answer
  addDisabledFilter?: boolean
}

/** In what the dashboards of the types differ. */
export interface DashboardSettings {
  title?: string
  hideProgress?: boolean
  /** The last words of the progress. */
  progressTextSuffix?: string
  /** Whose answer it is that counts as done. */
  completionResponseFilter?: ResponseFilter
  hideDownloadButton?: boolean
  hideManageButton?: boolean
  management?: Management
  /** Counts those who haven't answered, too. */
  addNoResponseOption?: boolean
  /** Those with this answer can be reminded. */
  renotifyOption?: ResponseFilter
  footerComponent?: ReactNode
}
