import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_SHOW_HIDE_SETTING } from '~/graphql/gql/src/settings/mutation/setShowHideSetting'
import type { ShowHideRule } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

export const useSetShowHideSetting = () => {
  const { stringifyJSON } = useStringifyJSON()
  const [mutate, { loading, error }] = useMutation(SET_SHOW_HIDE_SETTING)
  const setShowHideSetting = useCallback(
    ({ name, value }: { name: string; value: ShowHideRule }) =>
      mutate({ variables: { input: { name, value: stringifyJSON(value) } } }),
    [mutate, stringifyJSON],
  )
  return { setShowHideSetting, loading, error }
}
