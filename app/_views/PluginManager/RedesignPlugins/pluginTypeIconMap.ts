import { faCalendarDays } from '@fortawesome/free-solid-svg-icons/faCalendarDays'
import { faCalendarPlus } from '@fortawesome/free-solid-svg-icons/faCalendarPlus'
import { faCode } from '@fortawesome/free-solid-svg-icons/faCode'
import { faFileContract } from '@fortawesome/free-solid-svg-icons/faFileContract'
import { faFlag } from '@fortawesome/free-solid-svg-icons/faFlag'
import { faHouse } from '@fortawesome/free-solid-svg-icons/faHouse'
import { faImage } from '@fortawesome/free-solid-svg-icons/faImage'
import { faLanguage } from '@fortawesome/free-solid-svg-icons/faLanguage'
import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { faPrint } from '@fortawesome/free-solid-svg-icons/faPrint'
import { faTableCellsLarge } from '@fortawesome/free-solid-svg-icons/faTableCellsLarge'
import { faThumbsUp } from '@fortawesome/free-solid-svg-icons/faThumbsUp'
import { faUserCheck } from '@fortawesome/free-solid-svg-icons/faUserCheck'
import { faUserLock } from '@fortawesome/free-solid-svg-icons/faUserLock'
import { faUsersViewfinder } from '@fortawesome/free-solid-svg-icons/faUsersViewfinder'
import type { IconDefinition } from 'kits/icons/iconIndex'
import type { PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** Types without one share the plugins' own. */
export const pluginTypeIconMap: { [Type in PluginType]?: IconDefinition } = {
  HomeScreen: faHouse,
  HomeBlurb: faHouse,
  MainPane: faHouse,
  KeywordSearch: faMagnifyingGlass,
  AlternateSearchLink: faMagnifyingGlass,
  TermsAndConditions: faFileContract,
  HeaderLeftLogo: faImage,
  HomeFeedApps: faTableCellsLarge,
  AdminOnlyEditPermissions: faUserLock,
  InjectableScript: faCode,
  CalendarDefaultView: faCalendarDays,
  PostPrinter: faPrint,
  WhoViewedDownloader: faUsersViewfinder,
  PostLanguageTranslator: faLanguage,
  SpecializedExtraAcknowledge: faUserCheck,
  LargeSchedulePostButton: faCalendarPlus,
  CustomLikeIcon: faThumbsUp,
  UGCReporting: faFlag,
}
