import { useEffect, useState } from 'react'
import { useMenu } from '~/graphql/hooks/menu'
import { NoMenu } from './Components/notices'
import { Placeholder } from './Components/Placeholder'
import { TreeComponent } from './Components/TreeComponent'
import { useMenuContext } from './Context/MenuContext'

/** How long after the first load the selected link may still scroll into view, in ms. */
const SCROLL_TIME = 1000

/** The member's menu, for the sidebar. */
export function Menu() {
  const { data, loading, error, refetch } = useMenu()
  const [isAskedAgain, setAskedAgain] = useState(false)
  const { shouldScrollIntoViewRef } = useMenuContext()!
  useEffect(() => {
    if (loading) return
    const timer = setTimeout(() => {
      shouldScrollIntoViewRef.current = false
    }, SCROLL_TIME)
    return () => clearTimeout(timer)
  }, [loading, shouldScrollIntoViewRef])

  const askAgain = async () => {
    setAskedAgain(true)
    await refetch().catch(() => {})
    setAskedAgain(false)
  }
  if (loading || isAskedAgain) return <Placeholder />
  return <TreeComponent notice={error && !data && <NoMenu onRetry={() => void askAgain()} />} />
}
