import type { CreateBadgeInput } from '~/graphql/gql/generated'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

export type BadgeForm = Omit<CreateBadgeInput, 'svgIcon'> & {
  svgIcon?: (CreateBadgeInput['svgIcon'] & { __typename?: string }) | null
}

/** Turns a badge as it is written into what the server takes. */
export function useBadgeInput() {
  const { stringifyJSON } = useStringifyJSON()
  return ({ svgIcon, meta, ...rest }: BadgeForm): CreateBadgeInput => {
    const { __typename, ...icon } = svgIcon ?? {}
    const input = { ...rest, meta: stringifyJSON(meta) }
    return svgIcon ? { ...input, svgIcon: icon } : input
  }
}
