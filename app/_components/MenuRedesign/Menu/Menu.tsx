import { useEffect, useState } from 'react'
import { NoMenu } from './Components/notices'
import { Placeholder } from './Components/Placeholder'
import { TreeComponent } from './Components/TreeComponent'
import { useMenuContext } from './Context/MenuContext'

/** How long after the first load the selected link may still scroll into view, in ms. */
const SCROLL_TIME = 1000

/** The member's menu, for the sidebar. */
export function Menu() {
  const { isLoading, isMissing, refetch, shouldScrollIntoViewRef } = useMenuContext()!
  const [isAskedAgain, setAskedAgain] = useState(false)
  useEffect(() => {
    if (isLoading) return
    const timer = setTimeout(() => {
      shouldScrollIntoViewRef.current = false
    }, SCROLL_TIME)
    return () => clearTimeout(timer)
  }, [isLoading, shouldScrollIntoViewRef])

  const askAgain = async () => {
    setAskedAgain(true)
    await refetch().catch(() => {})
    setAskedAgain(false)
  }
  if (isLoading || isAskedAgain) return <Placeholder />
  return <TreeComponent notice={isMissing && <NoMenu onRetry={() => void askAgain()} />} />
}
