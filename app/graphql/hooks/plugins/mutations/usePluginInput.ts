import type { CreatePluginInput } from '~/graphql/gql/generated'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

/** What is left out isn't sent: an unchanged audience stays as it is. */
export function usePluginInput() {
  const { stringifyJSON } = useStringifyJSON()
  return ({ options, type, acl, label }: CreatePluginInput): CreatePluginInput => ({
    options: stringifyJSON(options),
    type,
    acl: stringifyJSON(acl),
    label,
  })
}
