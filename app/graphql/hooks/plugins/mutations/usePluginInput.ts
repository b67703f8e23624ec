import type { CreatePluginInput } from '~/graphql/gql/generated'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

/** What is left out isn't sent: an unchanged audience stays as it is. */
export function usePluginInput() {
  const { stringifyJSON } = useStringifyJSON()
  return ({ options, acl, ...rest }: CreatePluginInput): CreatePluginInput => ({
    ...rest,
    options: stringifyJSON(options),
    acl: stringifyJSON(acl),
  })
}
