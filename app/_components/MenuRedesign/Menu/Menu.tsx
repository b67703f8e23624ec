import { useEffect } from 'react'
import { useMenu } from '~/graphql/hooks/menu'
import { Placeholder } from './Components/Placeholder'
import { TreeComponent } from './Components/TreeComponent'
import { useMenuContext } from './Context/MenuContext'

/** How long after the first load the selected link may still scroll into view, in ms. */
const SCROLL_TIME = 1000

/** The member's menu, for the sidebar. */
export function Menu() {
  const { data, loading, error } = useMenu()
  const { shouldScrollIntoViewRef } = useMenuContext()!
  useEffect(() => {
    if (loading) return
    const timer = setTimeout(() => {
      shouldScrollIntoViewRef.current = false
    }, SCROLL_TIME)
    return () => clearTimeout(timer)
  }, [loading, shouldScrollIntoViewRef])
  const isAskedAgain = error && !data
  return loading || isAskedAgain ? <Placeholder /> : <TreeComponent />
}
