import { DebouncedInput } from 'kits/form-controls/formControlsIndex'
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { useState } from 'react'
import { isReserved, isTaken, withSlash } from './linkRoutes'
import { useMenuLink } from './useMenuLink'
import { useOtherRoutes } from './useOtherRoutes'

/** Keeps what is typed, also what is refused. The link then keeps the last route that was accepted. */
export function RouteAliasInput() {
  const { link, set } = useMenuLink()
  const others = useOtherRoutes()
  const [start] = useState(link.routeAlias)
  const [{ text, refusal }, show] = useState<{ text: string; refusal?: string }>({
    text: link.routeAlias || '/created',
  })
  const noteRoute = useOutsideChange(link.routeAlias, (given) => show({ text: given || '/created' }))

  const findRefusal = (route: string) => {
    if (isReserved(route)) return 'This is a reserved system route!'
    if (isTaken(route, others)) return 'This route is already used by a different plugin link in this application'
  }
  const take = (typed: string) => {
    const isAsBefore = typed === start // stored routes may lack the slash, or be a screen's
    const route = isAsBefore ? typed : withSlash(typed)
    const refusal = isAsBefore ? undefined : findRefusal(route)
    show({ text: typed, refusal })
    if (refusal) return
    noteRoute(route)
    set('routeAlias', route)
  }
  return (
    <DebouncedInput
      required
      padded={false}
      label="Route (it will use inside Brevanto core App)"
      value={text}
      onChange={take}
      validationError={refusal ? { message: refusal } : null}
    />
  )
}
