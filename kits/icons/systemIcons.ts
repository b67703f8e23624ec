/*
 * Maps the icon names found in data to glyph definitions that are bundled with this module, so a
 * lookup answers at once and has no table to wait for. Each glyph is imported from a module of its
 * own, which keeps the rest of the icon set out of the bundle. A new icon needs both an import and
 * an entry in the record, whose key is the name that the data uses. Names without an entry end at
 * `defaultIcon`.
 */
import { faArchive } from '@fortawesome/free-solid-svg-icons/faArchive'
import { faBroadcastTower } from '@fortawesome/free-solid-svg-icons/faBroadcastTower'
import { faBuilding } from '@fortawesome/free-solid-svg-icons/faBuilding'
import { faBullhorn } from '@fortawesome/free-solid-svg-icons/faBullhorn'
import { faCalendar } from '@fortawesome/free-solid-svg-icons/faCalendar'
import { faCheckSquare } from '@fortawesome/free-solid-svg-icons/faCheckSquare'
import { faCog } from '@fortawesome/free-solid-svg-icons/faCog'
import { faComment } from '@fortawesome/free-solid-svg-icons/faComment'
import { faCommentAlt } from '@fortawesome/free-solid-svg-icons/faCommentAlt'
import { faCopy } from '@fortawesome/free-solid-svg-icons/faCopy'
import { faDatabase } from '@fortawesome/free-solid-svg-icons/faDatabase'
import { faDoorClosed } from '@fortawesome/free-solid-svg-icons/faDoorClosed'
import { faEye } from '@fortawesome/free-solid-svg-icons/faEye'
import { faEyeSlash } from '@fortawesome/free-solid-svg-icons/faEyeSlash'
import { faGlobe } from '@fortawesome/free-solid-svg-icons/faGlobe'
import { faGraduationCap } from '@fortawesome/free-solid-svg-icons/faGraduationCap'
import { faInfoCircle } from '@fortawesome/free-solid-svg-icons/faInfoCircle'
import { faLock } from '@fortawesome/free-solid-svg-icons/faLock'
import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { faRetweet } from '@fortawesome/free-solid-svg-icons/faRetweet'
import { faRss } from '@fortawesome/free-solid-svg-icons/faRss'
import { faScroll } from '@fortawesome/free-solid-svg-icons/faScroll'
import { faSearch } from '@fortawesome/free-solid-svg-icons/faSearch'
import { faSignIn } from '@fortawesome/free-solid-svg-icons/faSignIn'
import { faSignOut } from '@fortawesome/free-solid-svg-icons/faSignOut'
import { faSortAlphaDown } from '@fortawesome/free-solid-svg-icons/faSortAlphaDown'
import { faSortAlphaDownAlt } from '@fortawesome/free-solid-svg-icons/faSortAlphaDownAlt'
import { faTachometerAltFast } from '@fortawesome/free-solid-svg-icons/faTachometerAltFast'
import { faTicketAlt } from '@fortawesome/free-solid-svg-icons/faTicketAlt'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import { ownValue } from 'kits/react-tools/ownValue'
import type { IconDefinition } from './glyphs/IconDefinition'
import { defaultIcon } from './Icon'

/** The icons that data tables carry by name. */
export const definedSystemIcons: Record<string, IconDefinition> = {
  faGlobe,
  faLock,
  faSignOut,
  faSignIn,
  faEye,
  faEyeSlash,
  faRss,
  faSortAlphaDown,
  faSortAlphaDownAlt,
  faArchive,
  faComment,
  faUser,
  faBullhorn,
  faPencil,
  faRetweet,
  faTrash,
  faCog,
  faInfoCircle,
  faCalendar,
  faCheckSquare,
  faGraduationCap,
  faTicketAlt,
  faScroll,
  faTachometerAltFast,
  faCommentAltLines: faCommentAlt,
  faBuilding,
  faDoorClosed,
  faSearch,
  faDatabase,
  faBroadcastTower,
  faCopy,
  faUsers,
}

/**
 * Never returns undefined, so callers can draw the result unchecked. 'faTrash' gives its own
 * glyph, and 'faCommentAltLines' gives that of faCommentAlt, the one entry whose key differs from
 * its glyph. 'faPlug', an empty name and 'constructor' all give `defaultIcon`. That is the same
 * object each time, so it can be recognised with `===`.
 */
export const getSystemIcon = (name?: string | null): IconDefinition => ownValue(definedSystemIcons, name) ?? defaultIcon
