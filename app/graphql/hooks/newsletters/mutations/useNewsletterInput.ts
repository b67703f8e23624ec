import type { CreateNewsletterInput } from '~/graphql/gql/generated'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

/** Turns a newsletter as it is written into what the server takes. */
export function useNewsletterInput() {
  const { stringifyJSON } = useStringifyJSON()
  return ({ settings, htmlBodyDesignTemplate, ...rest }: CreateNewsletterInput) => ({
    ...rest,
    settings: stringifyJSON(settings),
    htmlBodyDesignTemplate: stringifyJSON(htmlBodyDesignTemplate),
  })
}
