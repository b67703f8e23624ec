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
  ['online', { id: 'presence_online', defaultText: 'Available' }],
  ['away', { id: 'presence_away', defaultText: 'Away' }],
  ['busy', { id: 'presence_busy', defaultText: 'Busy' }],
  ['offline', { id: 'presence_offline', defaultText: 'Not available' }],
  ['offline_mobile', { id: 'presence_offline_mobile', defaultText: 'Available on mobile device' }],
  ['phone_call', { id: 'presence_phone_call', defaultText: 'On voice call' }],
  ['video_call', { id: 'presence_video_call', defaultText: 'On video call' }],
])
