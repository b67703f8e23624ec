import { enumeration } from '~/types/enumeration'
import { UserAttributeSource } from '~/types/typesIndex'

/** The kind of a directory's group: an organisational unit or a security group. */
export const SyncGroupType = enumeration('ou', 'security')
export type SyncGroupType = keyof typeof SyncGroupType

/** The directories that name their groups in their own way. */
export const SyncConfigType = enumeration('ldap', 'google', 'Azure')
export type SyncConfigType = keyof typeof SyncConfigType

/** What members have to fulfil: a value of their profile, or an event or a course that they were in. */
export interface GroupRule {
  /** Known to this client only. */
  id: string
  /** A field of the profile, "event" or "training". */
  name: string
  /** All accepted values, separated by commas, or the id of the event or the course. */
  value: string
}

export interface GroupModalState {
  name: string
  type: UserAttributeSource
  /** The group's name in the outside directory. */
  externalIdentifier: string
  /** 0 as long as none is chosen. */
  syncSettingId: number
  syncGroupType: SyncGroupType
  userAttributes: GroupRule[]
  /** What can't be read can't be sent back either: it would be lost. */
  areRulesReadable: boolean
}

export const DEFAULT_STATE: GroupModalState = {
  name: '',
  type: UserAttributeSource.local,
  externalIdentifier: '',
  syncSettingId: 0,
  syncGroupType: SyncGroupType.ou,
  userAttributes: [],
  areRulesReadable: true,
}

/** The types that a group can be made with; the tenant itself makes the others. */
export const GroupTypeOptions = [
  UserAttributeSource.local,
  UserAttributeSource.sync,
  UserAttributeSource.userAttributes,
]
