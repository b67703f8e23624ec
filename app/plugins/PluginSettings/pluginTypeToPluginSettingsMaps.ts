import type { ComponentType } from 'react'
import type { PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { AlternateSearchLinkSettings } from '~/plugins/AlternateSearchLink'
import { CalendarDefaultViewSettings } from '~/plugins/CalendarDefaultView/CalendarDefaultViewSettings'
import { CustomLikeIconSettings } from '~/plugins/CustomLikeIcon/CustomLikeIconSettings'
import { HeaderLeftLogoSettings } from '~/plugins/HeaderLeftLogo/HeaderLeftLogoSettings'
import { HomeBlurbSettings } from '~/plugins/HomeBlurb/homeBlurbIndex'
import { HomeFeedAppsSettings } from '~/plugins/HomeFeedApps/homeFeedAppsIndex'
import { HomePageSettings } from '~/plugins/HomePage/homePageIndex'
import { HomeScreenSettings } from '~/plugins/HomeScreen/HomeScreenSettings'
import { InjectableScriptSettings } from '~/plugins/InjectableScript/InjectableScriptSettings'
import { KeywordSearchSettings } from '~/plugins/KeywordSearch/keywordSearchIndex'
import { LargeSchedulePostButtonSettings } from '~/plugins/LargeSchedulePostButton/LargeSchedulePostButtonSettings'
import { MainPaneSettings } from '~/plugins/MainPane/MainPaneSettings'
import { MenuLinkSettings } from '~/plugins/MenuLink/MenuLinkSettings'
import { PostLanguageTranslatorSettings } from '~/plugins/PostLanguageTranslator/PostLanguageTranslatorSettings'
import { PostPrinterSettings } from '~/plugins/PostPrinter/PostPrinterSettings'
import { RouteLinkRoomMemberExportSettings } from '~/plugins/RouteLinkRoomMemberExport/RouteLinkRoomMemberExportSettings'
import { SearchBlurbSettings } from '~/plugins/SearchBlurb'
import { SpecializedExtraAcknowledgeSettings } from '~/plugins/SpecializedExtraAcknowledge/SpecializedExtraAcknowledgeSettings'
import { TermsAndConditionsSettings } from '~/plugins/TermsAndConditions/termsAndConditionsIndex'
import { UGCReportingSettings } from '~/plugins/UGCReporting/UGCReportingSettings'
import { WhoViewedDownloaderSetting } from '~/plugins/WhoViewedDownloader/WhoViewedDownloaderSetting'
import type { SettingsProperties } from './SettingsProperties'

/** The settings of each type that has an editor. */
export const pluginTypeToPluginSettingsMaps: { [Type in PluginType]?: ComponentType<SettingsProperties> } = {
  HomeScreen: HomeScreenSettings,
  HomePage: HomePageSettings,
  MenuLink: MenuLinkSettings,
  TermsAndConditions: TermsAndConditionsSettings,
  HomeBlurb: HomeBlurbSettings,
  SearchBlurb: SearchBlurbSettings,
  HeaderLeftLogo: HeaderLeftLogoSettings,
  MainPane: MainPaneSettings,
  HomeFeedApps: HomeFeedAppsSettings,
  InjectableScript: InjectableScriptSettings,
  CalendarDefaultView: CalendarDefaultViewSettings,
  RouteLinkRoomMemberExport: RouteLinkRoomMemberExportSettings,
  CustomLikeIcon: CustomLikeIconSettings,
  KeywordSearch: KeywordSearchSettings,
  AlternateSearchLink: AlternateSearchLinkSettings,
  UGCReporting: UGCReportingSettings,
  PostPrinter: PostPrinterSettings,
  PostLanguageTranslator: PostLanguageTranslatorSettings,
  SpecializedExtraAcknowledge: SpecializedExtraAcknowledgeSettings,
  WhoViewedDownloader: WhoViewedDownloaderSetting,
  LargeSchedulePostButton: LargeSchedulePostButtonSettings,
}
