import type { ApolloCache } from '@apollo/client'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

type CustomFormFields = Record<string, { name: string; value: unknown }>

/** For the `update` of a mutation, so that the cache takes the change back when the server refuses. */
export const changeCustomFormFields = (
  cache: ApolloCache,
  userId: number,
  change: (fields: CustomFormFields) => CustomFormFields,
) =>
  cache.modify({
    id: cache.identify({ __typename: 'User', id: userId }),
    fields: { customFormFields: (stored) => change(parseJSON(stored) ?? {}) },
  })
