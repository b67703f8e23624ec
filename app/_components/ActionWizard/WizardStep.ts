import type { IconDefinition } from 'kits/icons/iconIndex'
import type { ReactNode } from 'react'

export interface WizardStep {
  /** Unique within its wizard. */
  id: string
  title: string
  icon: IconDefinition
  component: ReactNode
  /** Only then the way leads on. */
  isComplete: boolean
}
