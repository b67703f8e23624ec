import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import type { formDetailsFieldsFragment } from '~/graphql/gql/generated'
import { GET_FORMS } from '~/graphql/gql/src/forms/query/getForms'
import { isHiddenName, isHiddenType } from '../hiddenForms'

const none: formDetailsFieldsFragment[] = []

interface FormsOptions {
  showVisibleOnly?: boolean
  fetchPolicy?: WatchQueryFetchPolicy
}

/** All forms, or those that the form builder offers. */
export function useForms({ showVisibleOnly, fetchPolicy }: FormsOptions = {}) {
  const { loading, error, data, refetch } = useQuery(GET_FORMS, { fetchPolicy })
  const all = data?.getForms ?? none
  const forms = useMemo(
    () => (showVisibleOnly ? all.filter(({ type, name }) => !isHiddenType(type) && !isHiddenName(name)) : all),
    [all, showVisibleOnly],
  )
  return { loading, error, data: forms, refetch }
}
