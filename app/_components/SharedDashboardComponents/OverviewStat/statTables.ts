/*
 * Holds what a tile needs to know about each type of figure: its icon, the id of its phrase and,
 * for some, an English text to fall back on. The tile looks up all three by the same type. The
 * first two tables are full records, so the compiler asks for an entry in both when a type is
 * added; the third is partial, and a type it lacks simply passes no default text. For
 * `desktopOnlyUsers` the lookups give `faDesktop`, `desktop_only_users` and "Desktop Only Users";
 * for `posts` they give `faCommentAlt`, `posts_smart_count` and nothing.
 */
import { faChalkboardUser } from '@fortawesome/free-solid-svg-icons/faChalkboardUser'
import { faCheckSquare } from '@fortawesome/free-solid-svg-icons/faCheckSquare'
import { faCommentAlt } from '@fortawesome/free-solid-svg-icons/faCommentAlt'
import { faComments } from '@fortawesome/free-solid-svg-icons/faComments'
import { faDesktop } from '@fortawesome/free-solid-svg-icons/faDesktop'
import { faFileSignature } from '@fortawesome/free-solid-svg-icons/faFileSignature'
import { faGraduationCap } from '@fortawesome/free-solid-svg-icons/faGraduationCap'
import { faHourglassEnd } from '@fortawesome/free-solid-svg-icons/faHourglassEnd'
import { faMobileScreen } from '@fortawesome/free-solid-svg-icons/faMobileScreen'
import { faPaperclip } from '@fortawesome/free-solid-svg-icons/faPaperclip'
import { faPenNib } from '@fortawesome/free-solid-svg-icons/faPenNib'
import { faSignIn } from '@fortawesome/free-solid-svg-icons/faSignIn'
import { faStopwatch } from '@fortawesome/free-solid-svg-icons/faStopwatch'
import { faTicketAlt } from '@fortawesome/free-solid-svg-icons/faTicketAlt'
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import type { IconDefinition } from 'kits/icons/iconIndex'
import type { OverviewStatType } from './OverviewStatType'

/**
 * An icon may serve several types. The tile outlines those of `desktopOnlyUsers` and
 * `mobileOnlyUsers`, which sets them apart from `desktopUsers` and `mobileUsers`; others that
 * share one, such as `courses` and `trainingRooms`, differ only by the name below.
 */
export const iconMap: Record<OverviewStatType, IconDefinition> = {
  posts: faCommentAlt,
  lessonPosts: faCommentAlt,
  lessons: faChalkboardUser,
  courses: faGraduationCap,
  learners: faComments,
  comments: faComments,
  attachments: faPaperclip,
  openTickets: faTicketAlt,
  closedTickets: faCheckSquare,
  averageFirstResponse: faStopwatch,
  averageCloseTime: faHourglassEnd,
  members: faUser,
  policies: faFileSignature,
  activeUsers: faUser,
  loggedInUsers: faSignIn,
  contentCreators: faPenNib,
  trainingRooms: faGraduationCap,
  desktopUsers: faDesktop,
  desktopOnlyUsers: faDesktop,
  mobileUsers: faMobileScreen,
  mobileOnlyUsers: faMobileScreen,
}

/** The phrases. */
export const labelMap: Record<OverviewStatType, string> = {
  posts: 'posts_smart_count',
  lessonPosts: 'lesson_smart_count',
  lessons: 'lessons_smart_count',
  courses: 'courses_smart_count',
  learners: 'learners_smart_count',
  comments: 'comments_smart_count',
  attachments: 'attachments_smart_count',
  openTickets: 'opened_tickets',
  closedTickets: 'closed_tickets',
  averageFirstResponse: 'average_first_response',
  averageCloseTime: 'average_close_time',
  members: 'members_smart_count',
  policies: 'policies_smart_count',
  activeUsers: 'active_users',
  loggedInUsers: 'logged_in',
  contentCreators: 'content_creators',
  trainingRooms: 'course_smart_count',
  desktopUsers: 'desktop_users',
  desktopOnlyUsers: 'desktop_only_users',
  mobileUsers: 'mobile_users',
  mobileOnlyUsers: 'mobile_only_users',
}

/** For tenants whose phrases are older than these. */
export const defaultTextMap: Partial<Record<OverviewStatType, string>> = {
  activeUsers: 'Active Users',
  loggedInUsers: 'Logged In',
  contentCreators: 'Content Creators',
  desktopUsers: 'Desktop Users',
  desktopOnlyUsers: 'Desktop Only Users',
  mobileUsers: 'Mobile Users',
  mobileOnlyUsers: 'Mobile Only Users',
}
