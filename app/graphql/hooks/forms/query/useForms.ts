import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import type { GetFormsQuery } from '~/graphql/gql/generated'
import { GET_FORMS } from '~/graphql/gql/src/forms/query/getForms'
import { isHiddenName, isHiddenType } from '../hiddenForms'

/** A form without its fields. */
export type ListedForm = NonNullable<GetFormsQuery['getForms']>[number]

const none: ListedForm[] = []

/** All forms, or those that the form builder offers, as colleagues have left them. `useForm` reads the fields of one. */
export function useForms({ showVisibleOnly }: { showVisibleOnly?: boolean } = {}) {
  const { loading, error, data, refetch } = useQuery(GET_FORMS, { fetchPolicy: 'cache-and-network' })
  const all = data?.getForms ?? none
  const forms = useMemo(
    () => (showVisibleOnly ? all.filter(({ type, name }) => !isHiddenType(type) && !isHiddenName(name)) : all),
    [all, showVisibleOnly],
  )
  return { loading, error, data: forms, refetch }
}
