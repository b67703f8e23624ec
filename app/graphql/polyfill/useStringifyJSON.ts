import { useSettled } from 'kits/react-tools/useSettled'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback } from 'react'

/** Arguments of the JSON scalar go through `stringifyJSON`: AppSync takes them as text, the tenant's own server as data. */
export function useStringifyJSON() {
  const isByAppSync = Boolean(useAppSettings().graphql_settings?.useAppSync)
  // The client takes its new way right after the settings have changed: what is asked before has to suit the old one.
  const isText = useSettled(isByAppSync, 0)
  const stringifyJSON = useCallback(
    // biome-ignore lint/suspicious/noExplicitAny: both forms go where the schema says JSON
    (value: unknown): any => (isText ? JSON.stringify(value) : value),
    [isText],
  )
  return { stringifyJSON }
}
