import { useState } from 'react'
import { useLocation, useNavigate } from 'react-router'

/** The tab of the profile, by the hash that it has in addresses. */
export function useProfileTab(isInAddress: boolean) {
  const { pathname, search, hash } = useLocation()
  const navigate = useNavigate()
  const [kept, keep] = useState('')
  const showTab = (hash: string) => (isInAddress ? void navigate(pathname + search + hash) : keep(hash))
  return { tab: isInAddress ? hash : kept, showTab }
}
