import { faCalendar } from '@fortawesome/free-solid-svg-icons/faCalendar'
import { faChalkboardUser } from '@fortawesome/free-solid-svg-icons/faChalkboardUser'
import { faChartPie } from '@fortawesome/free-solid-svg-icons/faChartPie'
import { faCheckSquare } from '@fortawesome/free-solid-svg-icons/faCheckSquare'
import { faDatabase } from '@fortawesome/free-solid-svg-icons/faDatabase'
import { faGraduationCap } from '@fortawesome/free-solid-svg-icons/faGraduationCap'
import { faHouse } from '@fortawesome/free-solid-svg-icons/faHouse'
import { faInfoCircle } from '@fortawesome/free-solid-svg-icons/faInfoCircle'
import { faLanguage } from '@fortawesome/free-solid-svg-icons/faLanguage'
import { faLink } from '@fortawesome/free-solid-svg-icons/faLink'
import { faScroll } from '@fortawesome/free-solid-svg-icons/faScroll'
import { faTachometerAltFast } from '@fortawesome/free-solid-svg-icons/faTachometerAltFast'
import { faTicketAlt } from '@fortawesome/free-solid-svg-icons/faTicketAlt'
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import type { IconDefinition } from 'kits/icons/iconIndex'
import type { DashboardPageType } from './DashboardPageType'

/** Collections have pictures of their own. */
export const typeIconMap: Partial<Record<DashboardPageType, IconDefinition>> = {
  details: faInfoCircle,
  analytics: faTachometerAltFast,
  events: faCalendar,
  helpdesk: faTicketAlt,
  policy: faScroll,
  tasks: faCheckSquare,
  training: faGraduationCap,
  appAnalytics: faChartPie,
  trainingDashboard: faChalkboardUser,
  miniAppManagement: faDatabase,
  groupManagement: faUsers,
  roomToGroup: faLink,
  languages: faLanguage,
  homefeed: faHouse,
}
