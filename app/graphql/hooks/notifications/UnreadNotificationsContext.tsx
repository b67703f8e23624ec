import type { ReactNode } from 'react'

export function UnreadNotificationsContextProvider({ children }: { children: ReactNode }) {
  return children
}
