import type { IconDefinition } from 'kits/icons/glyphs/IconDefinition'
import type { ReactNode } from 'react'

export interface UserProfileAttributeProps {
  /** Of the field that the value belongs to. */
  type?: string
  value?: unknown
  icon: IconDefinition
  label: ReactNode
  /** Stands in place of the value. */
  valueComponent?: ReactNode
  /** The name of the field. */
  name?: string
}

export const UserProfileAttribute = (_: UserProfileAttributeProps) => null
