import { type ReactNode, useState } from 'react'
import { Navigate } from 'react-router'
import { routes } from '~/navigation/routes'

interface OptionalScreenProps {
  isEnabled: boolean
  children: ReactNode
}

/** For a feature that the tenant may switch off. Whoever is at work there just then stays, with what is typed. */
export function OptionalScreen({ isEnabled, children }: OptionalScreenProps) {
  const [isOpen] = useState(isEnabled)
  return isOpen ? children : <Navigate replace to={routes.home} />
}
