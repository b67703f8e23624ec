import { useHeldBack } from 'kits/react-tools/HeldBack'
import { useEffect, useEffectEvent, useRef } from 'react'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import type { PluginValues } from '~/plugins/PluginSettings/pluginValues'
import { isTaken, makeRoute } from './linkRoutes'
import { useOtherRoutes } from './useOtherRoutes'

/**
 * Gives a link without a route one made from its label: without a route it leads nowhere. The label may come only with the
 * save, and so may the news that a colleague's link has the same route.
 */
export function useRouteFromLabel() {
  const { form, options, label } = usePluginSettings()!
  const others = useOtherRoutes()
  const made = useRef<string>(undefined)

  const makeNext = () => {
    const { options, label } = form.get().values
    // what the server hasn't got yet is missing in the record that it sends meanwhile
    const isStillFree = options.routeAlias !== '' && made.current && !isTaken(made.current, others)
    if (!isStillFree) made.current = makeRoute(label, others)
    return ({ options }: PluginValues) => ({ options: { ...options, routeAlias: made.current } })
  }

  const isMissing = options.routeAlias == null && !!label
  const fillIn = useEffectEvent(() => form.preset(makeNext()))
  useEffect(() => {
    if (isMissing) fillIn()
  }, [isMissing])

  useHeldBack(() => {
    const { values, isSaving } = form.get()
    const { routeAlias } = values.options
    const isWanting = !routeAlias || (routeAlias === made.current && isTaken(routeAlias, others))
    if (isSaving && isWanting) form.change(makeNext())
  })
}
