import { lazyPart } from 'kits/loaders/lazyPart'
import { FormLoader } from 'kits/loaders/loaderIndex'
import type { ComponentType } from 'react'
import { InviteMember } from './InviteMember'

export interface MemberManagementTab {
  /** Names the tab in its bar and in the tenant's rules for hiding it; not always what its address says. */
  id: string
  /** Its phrase, and what stands in for it where a server has none. */
  label: string
  defaultText?: string
  hash: string
  Content: ComponentType
  /** For those who look after the whole tenant. */
  isForAppAdmins?: boolean
}

const lazyTab = (load: () => Promise<{ default: ComponentType }>) => lazyPart(load, <FormLoader />)

/** In the order shown. */
export const memberManagementTabs: MemberManagementTab[] = [
  {
    id: 'member-details',
    label: 'member_details',
    hash: 'member-details',
    Content: lazyTab(() => import('./MemberDetails')),
  },
  {
    id: 'group-management',
    label: 'group_management',
    hash: 'group-management',
    Content: lazyTab(() => import('./GroupMapping')),
  },
  {
    id: 'room-to-group',
    label: 'room_to_group',
    hash: 'room-to-group',
    Content: lazyTab(() => import('./RoomToGroup')),
  },
  {
    id: 'external-sync',
    label: 'external_sync',
    hash: 'external-sync',
    Content: lazyTab(() => import('./ExternalSync')),
    isForAppAdmins: true,
  },
  {
    id: 'inbound-blacklist',
    label: 'inbound_blacklist',
    hash: 'inbound-blacklist',
    Content: lazyTab(() => import('./InboundBlacklist')),
  },
  { id: 'invite', label: 'invite', hash: 'invite', Content: InviteMember },
  {
    id: 'emailSuppression',
    label: 'email_suppression_list',
    defaultText: 'Email Suppression List',
    hash: 'email-suppression',
    Content: lazyTab(() => import('./EmailSuppressionList')),
  },
  {
    id: 'copy_user_permissions',
    label: 'copy_user_permissions',
    hash: 'copy-member-permissions',
    Content: lazyTab(() => import('./CopyUserPermissions')),
    isForAppAdmins: true,
  },
  {
    id: 'homefeed-dashboard',
    label: 'global_homefeed_settings',
    hash: 'homefeed-dashboard',
    Content: lazyTab(() => import('./HomefeedDashboard')),
    isForAppAdmins: true,
  },
]
