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

export const tooltipTitleMap = new Map([
  ['online', 'Available'],
  ['away', 'Away'],
  ['busy', 'Busy'],
  ['offline', 'Not available'],
  ['offline_mobile', 'Available on mobile device'],
  ['phone_call', 'On voice call'],
  ['video_call', 'On video call'],
])
