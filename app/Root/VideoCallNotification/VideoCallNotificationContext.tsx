import type { ReactNode } from 'react'

export function VideoCallNotificationContextProvider({ children }: { children: ReactNode }) {
  return children
}
