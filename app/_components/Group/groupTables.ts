/*
 * Maps the type of a group, and its part in a room, to the phrases and icons that the cards show.
 * Each table is a `Record` over its whole union, so a new member does not compile until it has an
 * entry in all of them.
 */
import { faCrown } from '@fortawesome/free-solid-svg-icons/faCrown'
import { faGear } from '@fortawesome/free-solid-svg-icons/faGear'
import { faIdCard } from '@fortawesome/free-solid-svg-icons/faIdCard'
import { faLocationDot } from '@fortawesome/free-solid-svg-icons/faLocationDot'
import { faRotate } from '@fortawesome/free-solid-svg-icons/faRotate'
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import type { IconDefinition } from 'kits/icons/iconIndex'
import { enumeration } from '~/types/enumeration'
import type { UserAttributeSource } from '~/types/typesIndex'

/** Whether a group owns a room or is only one of its member groups. */
export const RoomOwnershipType = enumeration('member', 'owner')
/**
 * Shares its name with the value above, so one import serves both `RoomOwnershipType.owner` in
 * code and the union in signatures.
 */
export type RoomOwnershipType = keyof typeof RoomOwnershipType

/** The phrase that names each type of group. */
export const typeMap: Record<UserAttributeSource, string> = {
  local: 'local',
  system: 'system',
  sync: 'sync',
  userAttributes: 'user_attributes',
}

/**
 * GroupCard casts the stored type without checking it, so a lookup here can still give undefined
 * at run time; the card then draws no icon.
 */
export const iconTypeMap: Record<UserAttributeSource, IconDefinition> = {
  local: faLocationDot,
  system: faGear,
  sync: faRotate,
  userAttributes: faIdCard,
}

/**
 * Read by the cards and, as the labels of its choices, by RoomOwnershipToggle.
 */
export const roomOwnershipLanguageMap: Record<RoomOwnershipType, string> = { member: 'member', owner: 'owner' }
export const roomOwnershipIconMap: Record<RoomOwnershipType, IconDefinition> = { owner: faCrown, member: faUser }
