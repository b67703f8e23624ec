/*
 * Prefixes with `Other` the names of all types in a GraphQL schema that are neither scalars,
 * introspection types nor listed below, then builds a new schema from the result. The list is
 * plain text that becomes one pattern when the module loads. Renaming happens on the type objects
 * themselves, which the given schema and the new one share. So the given schema must not be used
 * afterwards: its types bear new names while its map still has the old keys.
 */
import { GraphQLSchema, isIntrospectionType, isScalarType } from 'graphql'

/** The names that tenants' servers share: objects, enumerations, inputs. All others are this tenant's own. */
const knownNames = `
  ACL AppAnalyticsDailyActivity Attachment AuthSetting Badge ChatMessage Collection DataSetData EditorSettings
  ExternalSyncSettings Folder Form FormField FormFieldTemplate Group MenuPlugin MiniApp MiniAppAccount Newsletter
  Notification PersonalHomefeedApps Plugin PolicyDashboardResponse Post PostComment PostCommentContent PostContent
  PostListFeed PostViewerInputStatsUser ProfileReportResponse Room SavedSearch SearchEntity SearchResultsResponse
  ShowHideSettings Subscriptions SyncSetting TrainingDashboard User UserClientSettings

  AdminLevel NotificationUpdateCountAction TaskDashboardType TrainingDashboardType

  AddBadgeInput AddBadgeToMultipleInput AddDataSetValueInput AddMembersToRoomInput AddRoomMembersInput
  AdminCheckInUserInput AdminSetViewerInputInput AnalyticsDashboardInput AnalyticsInput AppMemberDetailsInput
  ChaptersInput CloneGroupInput CollectionInput CopyFormInput CopyUserPermissionsInput CreateAuthServerInput
  CreateAWSMiniAppAccountInput CreateBadgeInput CreateChatRoomInput CreateCommentInput CreateExternalSyncInput
  CreateFormFieldTemplateFromFieldInput CreateGroupInput CreateNewLanguageInput CreateNewsletterInput
  CreatePluginInput CreatePostInput CreatePrivatePostInput CreateRoomInput CursorInput DeleteFolderInput
  DeleteFormInput EditRoomInput EditRoomNameInput EmailInput EngagementAnalyticsDashboardReportInput EventSearchInput
  GetAuditLogInput GetListInput GetNewsletterPostsInput GetPostCommentsInput GetUsersByEmailsInput GroupInput
  GroupMembersInput GroupReportInput GroupRoomsInput GroupsByRoomInput GroupSearchInput GroupsInput GroupsRoomInput
  HelpDeskDashboardInput InboundEmailInput KeywordSearchInput MarkAllReadInput MiniAppByIdInput MiniAppEndpointInput
  MiniAppGroupsInput MiniAppInput MultiAppWhoViewedInput NewTaskDashboardInput PolicyDashboardInput
  PostTranslationInput PrerequisitesInput ReindexIndividualInput RemoveBadgeInput RemoveDataSetValueInput
  RemoveMemberFromRoomInput RemoveSuppressionInput RenameGroupInput ReportDetailsInput ResetUserPasswordInput
  RoomAnalyticsReportEmailInput RoomGroupInput RoomTrainingInput SavedSearchInput SearchByTypeInput SearchCursorInput
  SearchResultsInput SendChatMessageInput SendPostReportInput SendTestEmailInput SendUserInvitesInput
  SendWendrelAcknowledgementInput SetCustomHelpDeskDashboardFieldsInput SetMemberAsRoomOwnerInput
  SetShowHideSettingInput SetUserAdminLevelInput SetViewerInputInput ShowHideBadgeInput SubscriptionInput SvgIconInput
  TaskDashboardInput TestSyncConnectionInput TrackUserVideoViewTimeInput TrainingDashboardInput
  TrainingDashboardReportInput TrainingInput UpdateAuthServerInput UpdateBadgeInput UpdateChatMessageInput
  UpdateCommentInput UpdateDataSetInput UpdateFormInput UpdateGroupInput UpdateLanguageValueInput UpdateMenuEditsInput
  UpdateNewsletterInput UpdateOrgChartUserInput UpdatePersonHomefeedAppsInput UpdatePluginInput UpdatePostInput
  UpdatePrivatePostInput UpdateSubtitleInput UpdateSyncSettingsInput UpdateSyncUserAttributesInput
  UpdateSyncUserExclusionOptionsInput UpdateUserActivityInput UpdateUserAliasInput UpdateUserBackgroundImageInput
  UpdateUserProfileInput UpdateUsersActivityInput UserChatInactiveTimeMinutesInput UserClientHomefeedSettingsInput
  UserClientTutorialSettingsInput UserNotificationSettingInput UserPoliciesInput VerifyAWSAccountInput
  ViewerInputStateInput WendrelProfitCentersInput
`
/**
 * Every run of spaces and line breaks becomes one `|`; without the trim there would be empty
 * alternatives at both ends. The anchors demand the whole name, so `Post` in the list doesn't let
 * a `PostDraft` through. There is no `g` flag, as `test` would then remember its position from one
 * name to the next.
 */
const isKnown = new RegExp(`^(${knownNames.trim().replaceAll(/\s+/g, '|')}|Query|Mutation|Subscription)$`)

/** Makes the schema one of a server that the client has never met. */
export function renameTypes(schema: GraphQLSchema) {
  // Built-in scalars and introspection types are single objects that all schemas in the process
  // share, so a new name would show up in every one of them. Fields point to type objects, not to
  // names, and need no change. A second run over the same types would turn `OtherThing` into
  // `OtherOtherThing`.
  for (const type of Object.values(schema.getTypeMap()))
    if (!isScalarType(type) && !isIntrospectionType(type) && !isKnown.test(type.name)) type.name = `Other${type.name}`
  // The constructor files the types under their present names, so that a lookup by name finds the
  // new ones. It throws if two types have ended up with the same name.
  return new GraphQLSchema(schema.toConfig())
}
