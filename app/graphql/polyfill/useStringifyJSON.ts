import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback } from 'react'

/** Arguments of the JSON scalar go through `stringifyJSON`: AppSync takes them as text, the tenant's own server as data. */
export function useStringifyJSON() {
  const isText = Boolean(useAppSettings().graphql_settings?.useAppSync)
  const stringifyJSON = useCallback(
    // biome-ignore lint/suspicious/noExplicitAny: both forms go where the schema says JSON
    (value: unknown): any => (isText ? JSON.stringify(value) : value),
    [isText],
  )
  return { stringifyJSON }
}
