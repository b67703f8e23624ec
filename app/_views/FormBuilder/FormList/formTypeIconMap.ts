/*
 * Gives each type of form its icon. The table holds the types that have one of their own, and
 * getFormIcon looks a type up in it; a type that is null, undefined or not in the table gets the
 * icon of a page with lines, so callers always have something to draw.
 */
import { faBug } from '@fortawesome/free-solid-svg-icons/faBug'
import { faBuilding } from '@fortawesome/free-solid-svg-icons/faBuilding'
import { faCalendarCheck } from '@fortawesome/free-solid-svg-icons/faCalendarCheck'
import { faCalendarDays } from '@fortawesome/free-solid-svg-icons/faCalendarDays'
import { faComments } from '@fortawesome/free-solid-svg-icons/faComments'
import { faFileLines } from '@fortawesome/free-solid-svg-icons/faFileLines'
import { faGraduationCap } from '@fortawesome/free-solid-svg-icons/faGraduationCap'
import { faLifeRing } from '@fortawesome/free-solid-svg-icons/faLifeRing'
import { faMicrophone } from '@fortawesome/free-solid-svg-icons/faMicrophone'
import { faScaleBalanced } from '@fortawesome/free-solid-svg-icons/faScaleBalanced'
import { faSquareCheck } from '@fortawesome/free-solid-svg-icons/faSquareCheck'
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import { faVideo } from '@fortawesome/free-solid-svg-icons/faVideo'
import type { IconDefinition } from 'kits/icons/iconIndex'
import { ownValue } from 'kits/react-tools/ownValue'

/**
 * The check with satisfies demands an icon for each entry and still keeps the exact keys in the
 * type, which an annotation as a Record would widen to string.
 */
export const formTypeIconMap = {
  profile: faUser,
  discussion: faComments,
  task: faSquareCheck,
  help_desk: faLifeRing,
  video: faVideo,
  policy: faScaleBalanced,
  training: faGraduationCap,
  event: faCalendarCheck,
  event_vo: faCalendarDays,
  pocket_listing: faBuilding,
  bug: faBug,
  speaker: faMicrophone,
} satisfies Record<string, IconDefinition>

/** The icon of a type of form; other types share one. */
export const getFormIcon = (type?: string | null): IconDefinition => ownValue(formTypeIconMap, type) ?? faFileLines
