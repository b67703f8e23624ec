import { enumeration } from '~/types/enumeration'

/** What a plugin switches on. */
export const PluginType = enumeration(
  'HomeFeedApps',
  'HomeBlurb',
  'SearchBlurb',
  'TermsAndConditions',
  'AdminOnlyEditPermissions',
  'SalesBoost',
  'RouteLinkRoomMemberExport',
  'ShowApproval',
  'AlternateSearchLink',
  'HomeScreen',
  'HeaderLeftLogo',
  'MenuLink',
  'MainPane',
  'InjectableScript',
  'PostShareButton',
  'RoomDescriptionLinks',
  'CalendarDefaultView',
  'PostPrinter',
  'WhoViewedDownloader',
  'PostLanguageTranslator',
  'SpecializedExtraAcknowledge',
  'LargeSchedulePostButton',
  'MemberListExport',
  'HomePage',
  'CustomLikeIcon',
  'KeywordSearch',
  'UGCReporting',
)
export type PluginType = keyof typeof PluginType
