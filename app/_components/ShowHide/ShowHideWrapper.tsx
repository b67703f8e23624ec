import type { ReactNode } from 'react'
import { useShowHideSetting } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { ShowHideWrapperViewMode } from './ShowHideWrapperViewMode'

export interface ShowHideWrapperProps {
  /** Rules are stored under this id: a change of it loses them. */
  id: string
  children: ReactNode
  /** Where the outline and the button stand while the theme is edited. */
  variant?: 'inner' | 'outer'
  onReady?: () => void
}

/** Lets a tenant's administrators hide an element from some members, and style it. */
export function ShowHideWrapper({ id, children, onReady }: ShowHideWrapperProps) {
  const { loading, error, data } = useShowHideSetting({ name: id })
  if (loading) return null
  if (error) return children
  return (
    <ShowHideWrapperViewMode setting={data} onReady={onReady}>
      {children}
    </ShowHideWrapperViewMode>
  )
}
