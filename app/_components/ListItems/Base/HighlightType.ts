/*
 * Names the kinds of things that are counted and finds the icon for each. The enumeration gives
 * the type its keys, the type forces the icon table to be complete, and the lookup takes any
 * string.
 */
import { faAt } from '@fortawesome/free-solid-svg-icons/faAt'
import { faCalendar } from '@fortawesome/free-solid-svg-icons/faCalendar'
import { faCheckSquare } from '@fortawesome/free-solid-svg-icons/faCheckSquare'
import { faGraduationCap } from '@fortawesome/free-solid-svg-icons/faGraduationCap'
import { faScroll } from '@fortawesome/free-solid-svg-icons/faScroll'
import { faTicketAlt } from '@fortawesome/free-solid-svg-icons/faTicketAlt'
import type { IconDefinition } from 'kits/icons/iconIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { enumeration } from '~/types/enumeration'

/** What the home feed counts for the member. */
export const HighlightType = enumeration(
  'trainingRecommended',
  'trainingRequired',
  'trainings',
  'policies',
  'tickets',
  'overdueTasks',
  'tasks',
  'mentions',
  'events',
)
export type HighlightType = keyof typeof HighlightType

/**
 * A kind added above without an icon here fails the type check.
 */
const icons: Record<HighlightType, IconDefinition> = {
  trainingRecommended: faGraduationCap,
  trainingRequired: faGraduationCap,
  trainings: faGraduationCap,
  policies: faScroll,
  tickets: faTicketAlt,
  overdueTasks: faCheckSquare,
  tasks: faCheckSquare,
  mentions: faAt,
  events: faCalendar,
}

/**
 * Takes a plain string, so callers must expect no icon; `HighlightBase` then leaves its square
 * empty.
 */
export const getIconByType = (type?: string) => ownValue(icons, type)
