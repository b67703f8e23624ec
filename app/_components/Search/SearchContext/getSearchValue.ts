import { pickBy } from 'es-toolkit/object'
import { escapeOption, escapeValue, parseSearchValue } from '~/_helpers/location/searchValue'
import type { FieldOptions } from './fieldOptions'
import {
  type SearchAction,
  SearchActionType,
  type SearchFieldValues,
  SearchSortType,
  type SearchState,
  SearchViewType,
} from './searchState'

/** A range that is open at both ends. */
const ANY = '[* TO *]'

export const getSearchParamsString = (fields: SearchFieldValues, options: FieldOptions) =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${(options.has(name) ? escapeOption : escapeValue)(String(value))}`)
    .join('&')

/** What narrows the search. */
export const getFilters = (fields: SearchFieldValues) => pickBy(fields, (value) => Boolean(value) && value !== ANY)

/** Has the results in another order, and doesn't narrow them. */
export const BY_RELEVANCE = 'adv_sort_relevance=1&'

/** The search as one text. Followed searches are found by it: it must not change with the way that it is built. */
export function getSearchValue({ formId, keyword, sortType, fields }: SearchState, options: FieldOptions) {
  return [
    formId ? `form_id_i=${formId}&` : '',
    keyword ? `q=${escapeValue(keyword)}&` : '',
    sortType === SearchSortType.relevant ? BY_RELEVANCE : '',
    getSearchParamsString(getFilters(fields), options),
  ].join('')
}

/** Makes of any state the one that such a text describes, with its results on show. */
export function readSearchValue(searchValue: string): SearchAction[] {
  const { form_id_i: formId, q: keyword = '', adv_sort_relevance: byRelevance, ...rest } = parseSearchValue(searchValue)
  return [
    { type: SearchActionType.setFormId, formId: Number.parseInt(formId ?? '', 10) || 0 },
    { type: SearchActionType.updateKeyword, keyword },
    { type: SearchActionType.updateFields, fieldUpdates: rest },
    { type: SearchActionType.setListView, viewType: SearchViewType.results },
    { type: SearchActionType.setListSort, sortType: byRelevance ? SearchSortType.relevant : SearchSortType.recent },
  ]
}
