import { omit } from 'es-toolkit'
import type { SvgIconRecord } from 'kits/icons/iconIndex'
import type { RecordRules } from '~/_components/RecordForm/takeOverChanges'
import type { badgeDetailsFieldsFragment } from '~/graphql/gql/generated'

export type Badge = badgeDetailsFieldsFragment

interface BadgeMeta {
  /** Of the profile's field that decides who holds the badge, and what has to stand there. */
  attributeName?: string
  attributeValue?: string
  /** Holders have a ring of this colour around their picture. */
  profileHighlight?: boolean
  /** "#" and six digits. */
  profileHighlightColor?: string
}

/** A badge as it is written. What isn't asked for now stays: it may be again. */
export interface BadgeValues {
  /** None where there is a designed icon. */
  iconUrl: string | null
  svgIcon: SvgIconRecord | null
  name: string
  /** Rich text. */
  description: string
  /** `manual` or `user_attribute`. */
  associationType: string
  meta: BadgeMeta
}

export const newBadge: BadgeValues = {
  iconUrl: '',
  svgIcon: null,
  name: '',
  description: '',
  associationType: 'manual',
  meta: {},
}

export const badgeRules: RecordRules<BadgeValues> = { records: { meta: {} }, together: [['iconUrl', 'svgIcon']] }

export const toBadgeValues = ({ iconUrl, svgIcon, name, description, associationType, meta }: Badge): BadgeValues => ({
  iconUrl: iconUrl ?? null,
  svgIcon: svgIcon ? omit(svgIcon, ['__typename']) : null,
  name: name ?? '',
  description: description ?? '',
  associationType: associationType ?? newBadge.associationType,
  meta: meta ?? {},
})
