/*
 * Two lookups from a presence status, one to the icon that stands for it and one to an English
 * tooltip title. Both have the same seven keys, so a status added to one needs an entry in the
 * other, and a status without an entry gives undefined.
 */
import { faCircleCheck } from '@fortawesome/free-solid-svg-icons/faCircleCheck'
import { faCircleMinus } from '@fortawesome/free-solid-svg-icons/faCircleMinus'
import { faCircleXmark } from '@fortawesome/free-solid-svg-icons/faCircleXmark'
import { faClock } from '@fortawesome/free-solid-svg-icons/faClock'
import { faMobileScreen } from '@fortawesome/free-solid-svg-icons/faMobileScreen'
import { faPhone } from '@fortawesome/free-solid-svg-icons/faPhone'
import { faVideo } from '@fortawesome/free-solid-svg-icons/faVideo'
import type { IconDefinition } from 'kits/icons/iconIndex'

/** Statuses that the server may add are not in here. */
export const statusToIconMap = new Map<string, IconDefinition>([
  ['online', faCircleCheck],
  ['away', faClock],
  ['busy', faCircleMinus],
  ['offline', faCircleXmark],
  ['offline_mobile', faMobileScreen],
  ['phone_call', faPhone],
  ['video_call', faVideo],
])

/** By the ids of their phrases. */
const titles = {
  presence_online: 'Available',
  presence_away: 'Away',
  presence_busy: 'Busy',
  presence_offline: 'Not available',
  presence_offline_mobile: 'Available on mobile device',
  presence_phone_call: 'On voice call',
  presence_video_call: 'On video call',
}
/**
 * The keys lose their prefix, so 'presence_offline_mobile' is found as 'offline_mobile', like its
 * icon. `as const` keeps each pair a tuple, which the types of `Map` ask for.
 */
export const tooltipTitleMap = new Map(
  Object.entries(titles).map(([id, title]) => [id.replace('presence_', ''), title] as const),
)
