/*
 * Maps the status of a post to an icon and a colour. Both are read from one table through
 * `lookOf`, so that they fit together, and a status that the table lacks gets the look of
 * something open.
 */
import { faCheckCircle } from '@fortawesome/free-solid-svg-icons/faCheckCircle'
import { faCircleHalfStroke } from '@fortawesome/free-solid-svg-icons/faCircleHalfStroke'
import { faClock } from '@fortawesome/free-solid-svg-icons/faClock'
import { faExclamationCircle } from '@fortawesome/free-solid-svg-icons/faExclamationCircle'
import { faTimesCircle } from '@fortawesome/free-solid-svg-icons/faTimesCircle'
import type { Theme } from '@mui/material/styles'
import type { IconDefinition } from 'kits/icons/iconIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { readableInk } from 'kits/settings-theme/themeIndex'

/** How a typed post stands for the member: texts that the server writes, and the mark of a scheduled draft. */
export const PostItemStatus = {
  pending: 'Pending approval',
  incomplete: 'Incomplete',
  completed: 'Completed',
  notstarted: 'Not started',
  inprogress: 'In progress',
  closed: 'Closed',
  attending: 'Attending',
  notattending: 'Not attending',
  noresponse: 'No response',
  unacklowledged: 'Unacknowledged',
  accepted: 'Accepted',
  pocketlisting: 'Pocket Listing',
  scheduledDraft: 'scheduledDraft',
} as const
/**
 * The union of the texts above, such as 'Completed', under the same name as the object that holds
 * them.
 */
export type PostItemStatus = (typeof PostItemStatus)[keyof typeof PostItemStatus]

/**
 * The urgency picks the colour. The icon may be left out, and the status then has none.
 */
type Look = [urgency: 'open' | 'going' | 'done', icon?: IconDefinition]

/**
 * Keys are the texts themselves, so they must match to the letter: 'completed' in lower case would
 * not find 'Completed' and would get the look for others.
 */
const looks: Partial<Record<string, Look>> = {
  [PostItemStatus.pending]: ['going', faCircleHalfStroke],
  [PostItemStatus.incomplete]: ['open', faExclamationCircle],
  [PostItemStatus.completed]: ['done', faCheckCircle],
  [PostItemStatus.notstarted]: ['open', faExclamationCircle],
  [PostItemStatus.inprogress]: ['going', faCircleHalfStroke],
  [PostItemStatus.closed]: ['done', faCheckCircle],
  [PostItemStatus.attending]: ['going', faCheckCircle],
  [PostItemStatus.notattending]: ['done', faTimesCircle],
  [PostItemStatus.accepted]: ['done', faCheckCircle],
  [PostItemStatus.pocketlisting]: ['going'],
  [PostItemStatus.scheduledDraft]: ['open', faClock],
}
/**
 * Also serves 'No response' and 'Unacknowledged', which have no entry above, and a post without a
 * status.
 */
const otherLook: Look = ['open', faCircleHalfStroke]
const lookOf = (status?: string | null) => ownValue(looks, status) ?? otherLook

/**
 * Undefined for 'Pocket Listing', whose entry has no icon; `otherLook` steps in for a missing
 * entry, not for a missing icon.
 */
export const getStatusIcon = (status?: string | null) => lookOf(status)[1]
/**
 * 'Incomplete' is 'open' and takes the primary colour, 'In progress' is 'going' and takes a
 * neutral one, 'Completed' is 'done' and takes a lighter step of the neutral scale, passed through
 * `readableInk`.
 */
export const getColorByStatus = (theme: Theme, status?: string | null) => {
  const { neutral, primary } = theme.color
  return { open: readableInk(primary, theme), going: neutral[600], done: readableInk(neutral[400], theme) }[
    lookOf(status)[0]
  ]
}
