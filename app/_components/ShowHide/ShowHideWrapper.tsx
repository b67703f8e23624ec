import type { ReactNode } from 'react'
import { useShowHideSetting } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { useEditThemeContext } from '~/navigation/EditThemeContext'
import { ShowHideWrapperEditMode } from './ShowHideWrapperEditMode'
import { ShowHideWrapperViewMode } from './ShowHideWrapperViewMode'

export interface ShowHideWrapperProps {
  /** Rules are stored under this id: a change of it loses them. */
  id: string
  children: ReactNode
  /** Where the outline and the button stand while the theme is edited. */
  variant?: 'inner' | 'outer'
  /** Runs once the element's style is applied; never while the theme is edited. */
  onReady?: () => void
}

/** Lets a tenant's administrators hide an element from some members, and style it. */
export function ShowHideWrapper({ id, children, variant, onReady }: ShowHideWrapperProps) {
  const { loading, error, data } = useShowHideSetting({ name: id })
  const isEdited = useEditThemeContext()?.mode === 'edit'
  if (loading) return null
  if (isEdited && !error)
    return (
      <ShowHideWrapperEditMode id={id} setting={data} variant={variant}>
        {children}
      </ShowHideWrapperEditMode>
    )
  // Without the rules, everything shows. They may still come: in the same box, the element then keeps its state.
  return (
    <ShowHideWrapperViewMode setting={data} onReady={error ? undefined : onReady}>
      {children}
    </ShowHideWrapperViewMode>
  )
}
