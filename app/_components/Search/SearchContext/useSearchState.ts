import { useHistory } from 'kits/router/AppRouter'
import { useEffect, useMemo, useReducer, useRef } from 'react'
import { type Location, useLocation } from 'react-router'
import { parseSearchValue, queryOf } from '~/_helpers/location/searchValue'
import { isRefusal } from '~/graphql/client/failurePhrase'
import { type FormDetails, useForm } from '~/graphql/hooks/forms/formsHooksIndex'
import { adoptOptions, getOptionsOfForm } from './fieldOptions'
import { getFilters, getSearchValue, readSearchValue } from './getSearchValue'
import { DEFAULT_INITIAL_STATE, reducer } from './searchState'

const holdsSearch = (query: string) => Object.values(parseSearchValue(query)).some(Boolean)
/** Browsers encode some signs of an address by themselves: queries are the same when they say the same. */
const isSame = (one: string, other: string) => `${new URLSearchParams(one)}` === `${new URLSearchParams(other)}`

const readAtStart = (location: Location) => {
  const query = queryOf(location)
  return holdsSearch(query) ? readSearchValue(query).reduce(reducer, DEFAULT_INITIAL_STATE) : DEFAULT_INITIAL_STATE
}

export interface SearchedForm {
  data?: FormDetails
  loading: boolean
  error?: Error
  refetch: () => Promise<unknown>
}

/** The form that a search is narrowed to, as colleagues have left it: what is held of one that is gone doesn't count. */
function useSearchedForm(formId: number): SearchedForm {
  const { data, ...read } = useForm({ formId: formId || undefined, fetchPolicy: 'cache-and-network' })
  return { ...read, data: isRefusal(read.error) ? undefined : data }
}

/**
 * The search of the screen, and of its address: each follows the other. Links, the back button and other screens change the
 * address; an address without a search gets the present one.
 */
export function useSearchState() {
  const history = useHistory()
  const location = useLocation()
  const [given, dispatch] = useReducer(reducer, location, readAtStart)
  /** The query that was read or written last. */
  const known = useRef(queryOf(location))

  const form = useSearchedForm(given.formId)
  const options = useMemo(() => getOptionsOfForm(form.data), [form.data])
  const state = useMemo(() => ({ ...given, fields: adoptOptions(given.fields, options) }), [given, options])
  const isFormAwaited = !!given.formId && !form.data && (form.loading || (!!form.error && !isRefusal(form.error)))
  /** Undefined as long as a form is missing whose options may stand in the address. */
  const searchValue =
    isFormAwaited && Object.keys(getFilters(given.fields)).length ? undefined : getSearchValue(state, options)

  useEffect(() => {
    const { pathname, search, hash, state } = history.location
    if (pathname !== location.pathname) return // the member is on the way to another screen
    const query = queryOf(history.location)
    if (state?.reset || (holdsSearch(query) && !isSame(query, known.current))) {
      for (const action of readSearchValue(query)) dispatch(action)
      if (state?.reset) history.replace({ pathname, search, hash })
    } else if (searchValue !== undefined && (hash || !isSame(query, searchValue))) {
      history.replace({ pathname, search: `?${searchValue.replaceAll('#', '%23')}` })
    }
    known.current = queryOf(history.location)
  }, [location, searchValue, history])

  return { state, dispatch, searchValue, form }
}
