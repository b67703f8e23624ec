import { enumeration } from './enumeration'

// The schema's own value sets, under the schema's names and in its spelling.

/** `super` and `app` hold for the whole tenant, `team` for a team, `none` marks an ordinary member. */
export const AdminLevel = enumeration('app', 'none', 'super', 'team')
export type AdminLevel = keyof typeof AdminLevel

/** What a record found by a picker is. Not to be mixed with `SearchEntityType`, which says what to look for. */
export const EntityType = enumeration(
  'altPostId',
  'badge',
  'data',
  'dataSetName',
  'formFieldTemplate',
  'group',
  'hashtag',
  'link',
  'post',
  'room',
  'unknown',
  'user',
)
export type EntityType = keyof typeof EntityType

/** Where a group or a profile attribute comes from. */
export const UserAttributeSource = enumeration('local', 'sync', 'system', 'userAttributes')
export type UserAttributeSource = keyof typeof UserAttributeSource

export const NotificationKind = enumeration(
  'chat',
  'followed_post',
  'following_post',
  'following_user',
  'hashtag',
  'like',
  'loop_add',
  'loop_mention',
  'mentioned',
  'private_message',
  'replied_to_comment',
  'replied_to_post',
  'subscribed_folder',
  'subscribed_loop',
  'subscribed_search',
  'system',
  'targeted',
  'task_assigned',
  'ticket_auto_responder',
  'ticket_closed',
  'ticket_comment_response',
)
export type NotificationKind = keyof typeof NotificationKind

/** What a picker looks for: `userAndGroup` and the like search two kinds at once, `roomOwnerOf` only own rooms. */
export const SearchEntityType = enumeration(
  'altPostId',
  'badge',
  'dataSet',
  'dataSetName',
  'formFieldTemplate',
  'group',
  'hashtag',
  'post',
  'profile',
  'room',
  'roomOwnerOf',
  'user',
  'userAndGroup',
  'userAndHashtag',
  'userAndRoom',
)
export type SearchEntityType = keyof typeof SearchEntityType

/** To whom a right over mini apps is bound. */
export const MiniAppSecurityType = enumeration('admin', 'group', 'user')
export type MiniAppSecurityType = keyof typeof MiniAppSecurityType

/** Whoever has at least this level, or everybody. */
export const MiniAppAdminLevel = enumeration('super', 'app', 'team', 'all')
export type MiniAppAdminLevel = keyof typeof MiniAppAdminLevel

/** `running`: still being computed. */
export const AnalyticsStatus = enumeration('available', 'running')
export type AnalyticsStatus = keyof typeof AnalyticsStatus

/** The period that a report covers. */
export const ReportType = enumeration('date', 'month', 'week')
export type ReportType = keyof typeof ReportType

export const AttachmentKind = enumeration('file', 'image', 'video')
export type AttachmentKind = keyof typeof AttachmentKind

export const AuditLogObject = enumeration('folder', 'form', 'room', 'settings', 'unknown', 'user')
export type AuditLogObject = keyof typeof AuditLogObject

/** Awarded by hand or by a member attribute. */
export const BadgeAssociationType = enumeration('manual', 'user_attribute')
export type BadgeAssociationType = keyof typeof BadgeAssociationType

/** What an entry of the inbound mail blacklist names. */
export const BlacklistEntryType = enumeration('domain', 'email')
export type BlacklistEntryType = keyof typeof BlacklistEntryType

/** How a video's chapters are shown. */
export const ChapterType = enumeration('dropdown', 'horizontal', 'progressbar')
export type ChapterType = keyof typeof ChapterType

export const HomefeedListType = enumeration('notificationList', 'postList')
export type HomefeedListType = keyof typeof HomefeedListType

export const CalendarScope = enumeration('main')
export type CalendarScope = keyof typeof CalendarScope

export const AnalyticsReportSection = enumeration(
  'loop_overview',
  'loop_page_views',
  'low_usage_users',
  'middle_usage_users',
  'mobile_desktop_page_view_breakdown',
  'popular_posts',
  'top_usage_users',
  'unique_user_loop_views',
  'unique_user_mobile_desktop_breakdown',
  'users_engaged_through_app_email',
  'users_engaged_through_email_only',
  'users_not_engaged',
  'visitor_map_information',
)
export type AnalyticsReportSection = keyof typeof AnalyticsReportSection

/** How a form field is searched. */
export const FieldSearchType = enumeration(
  'boolean',
  'checkbox',
  'dataset_select',
  'dropdown',
  'mention',
  'none',
  'radio',
  'range',
  'string',
)
export type FieldSearchType = keyof typeof FieldSearchType

/** The filter control of a searched field. */
export const SearchFilterType = enumeration(
  'boolean',
  'checkbox',
  'dataset_select',
  'dropdown',
  'mention',
  'none',
  'radio',
  'range',
  'string',
  'dateRange',
  'inputRange',
)
export type SearchFilterType = keyof typeof SearchFilterType

/** Who sees and fills a form field: everyone, or only room owners for one of the two or both. */
export const FieldSecurity = enumeration('all', 'owners_only', 'owners_only_create_edit', 'owners_only_view')
export type FieldSecurity = keyof typeof FieldSecurity

export const SchemaFieldType = enumeration(
  'alt_post_id',
  'atoms',
  'checkbox',
  'contact',
  'dataset_select',
  'date',
  'dropdown',
  'event_datetime',
  'files',
  'hashtag',
  'images',
  'input',
  'input_double',
  'input_long',
  'label',
  'mention',
  'metadata',
  'prereq_ids',
  'radio',
  'relational',
  'scorm',
  'textarea',
  'video_private',
  'video_public',
  'viewer_input',
)
export type SchemaFieldType = keyof typeof SchemaFieldType

export const GroupSource = enumeration('local', 'sync', 'system', 'user_attributes')
export type GroupSource = keyof typeof GroupSource

export const AdminLevelFilter = enumeration('all', 'app', 'super', 'team')
export type AdminLevelFilter = keyof typeof AdminLevelFilter

/** What a room opens with on a phone. */
export const RoomMobileView = enumeration('dashboardPage', 'postList')
export type RoomMobileView = keyof typeof RoomMobileView

export const NewsletterJobStatus = enumeration('done', 'running', 'scheduled')
export type NewsletterJobStatus = keyof typeof NewsletterJobStatus

export const ActiveDeletedStatus = enumeration('active', 'deleted')
export type ActiveDeletedStatus = keyof typeof ActiveDeletedStatus

/** Why unread counts changed. */
export const NotificationUpdateCountAction = enumeration(
  'new_inbox_notification',
  'read_all_loop_posts',
  'read_all_posts',
  'read_inbox_notification',
)
export type NotificationUpdateCountAction = keyof typeof NotificationUpdateCountAction

/** Whom a new post notifies. */
export const NotifyPolicy = enumeration('allMembers', 'silent', 'standard')
export type NotifyPolicy = keyof typeof NotifyPolicy

/** A member's presence; `offline_mobile` is reachable on a phone. */
export const ActivityStatus = enumeration(
  'away',
  'busy',
  'offline',
  'offline_mobile',
  'online',
  'phone_call',
  'video_call',
)
export type ActivityStatus = keyof typeof ActivityStatus

/** What a report of unwanted content is about. */
export const UGCReportType = enumeration('comment', 'post', 'profile')
export type UGCReportType = keyof typeof UGCReportType

export const PostSortOrder = enumeration('default', 'titleAlphaAsc', 'titleAlphaDesc')
export type PostSortOrder = keyof typeof PostSortOrder

/** The audience of a plugin or another protected item. */
export const AclSecurity = enumeration(
  'all',
  'appAdmin',
  'custom',
  'external',
  'internal',
  'superAdmin',
  'system',
  'teamAdmin',
)
export type AclSecurity = keyof typeof AclSecurity

export const NotificationSettingType = enumeration(
  'added_to_room',
  'chat',
  'global',
  'likes',
  'mentions',
  'subscribed_members',
  'subscribed_posts',
  'subscribed_rooms_folders',
  'subscribed_search',
  'task_assigned',
)
export type NotificationSettingType = keyof typeof NotificationSettingType

export const NotificationChannel = enumeration('email', 'push')
export type NotificationChannel = keyof typeof NotificationChannel

export const IconStyle = enumeration('dualTone', 'light', 'regular', 'solid')
export type IconStyle = keyof typeof IconStyle

/** The state of a directory synchronisation. */
export const SyncJobStatus = enumeration(
  'FAILED',
  'PENDING',
  'RUNNABLE',
  'RUNNING',
  'STARTING',
  'SUBMITTED',
  'SUCCEEDED',
)
export type SyncJobStatus = keyof typeof SyncJobStatus

export const TaskDashboardType = enumeration('assignedToMe', 'assignedToUser', 'createdByMe', 'myTeam', 'room')
export type TaskDashboardType = keyof typeof TaskDashboardType

/** The filter of training and policy lists. */
export const CompletionFilter = enumeration('all', 'complete', 'incomplete')
export type CompletionFilter = keyof typeof CompletionFilter

export const TrainingDashboardType = enumeration('courses', 'learners', 'myTraining', 'room')
export type TrainingDashboardType = keyof typeof TrainingDashboardType

export const UserStatus = enumeration('active', 'deleted', 'disabled', 'suspended')
export type UserStatus = keyof typeof UserStatus

/** What a member did in a room's video call. */
export const VideoChatUserAction = enumeration('join', 'leave')
export type VideoChatUserAction = keyof typeof VideoChatUserAction
