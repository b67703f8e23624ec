import { enumeration } from '~/types/enumeration'

/** What a row stands for; it decides the icon where there is no picture. */
export const CoverIconType = enumeration(
  'discussion',
  'training',
  'task',
  'ticketing',
  'helpdesk',
  'event',
  'policy',
  'realestate',
  'room',
  'post',
  'search',
  'miniApp',
)
export type CoverIconType = keyof typeof CoverIconType

/** Names of stored icons. */
export const iconTypeToIconNameMap: Record<CoverIconType, string> = {
  discussion: 'faCommentAltLines',
  training: 'faGraduationCap',
  task: 'faCheckSquare',
  ticketing: 'faTicketAlt',
  helpdesk: 'faTicketAlt',
  event: 'faCalendar',
  policy: 'faScroll',
  realestate: 'faBuilding',
  room: 'faDoorClosed',
  post: 'faCommentAltLines',
  search: 'faSearch',
  miniApp: 'faDatabase',
}
