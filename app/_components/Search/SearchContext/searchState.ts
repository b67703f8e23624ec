/*
 * Holds what a search consists of and the one function that changes it. The reducer is pure and
 * builds a new state for each action, so it serves React's useReducer as well as a plain reduce
 * over the actions that are read from an address. Keyword, form, fields and order make up the text
 * of the search; the view and the pickers' contents stay out of it.
 */
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { enumeration } from '~/types/enumeration'

/** What the search's pane shows. */
export const SearchViewType = enumeration('filters', 'results')
export type SearchViewType = keyof typeof SearchViewType
export const SearchSortType = enumeration('relevant', 'recent')
export type SearchSortType = keyof typeof SearchSortType

/**
 * Falsy values narrow nothing, so 0 or false switches a field off. The text "0" is truthy and does
 * narrow.
 */
export type SearchFieldValue = string | number | boolean | null | undefined
export type SearchFieldValues = Readonly<Record<string, SearchFieldValue>>
/** What stands in the pickers, by the name of the field. */
export type ExtraFieldProps = Readonly<Record<string, SearchEntity[]>>

export interface SearchState {
  keyword: string
  /** 0 is none: everything is searched. */
  formId: number
  /** The fields of the form and the additional options, by their names. */
  fields: SearchFieldValues
  viewType: SearchViewType
  sortType: SearchSortType
  /**
   * Isn't restored from an address, which gives only the values in the fields.
   */
  extraFieldProps: ExtraFieldProps
}

/**
 * Also the ground on which an address is read: what it leaves out keeps these values unless an
 * action sets it.
 */
export const DEFAULT_INITIAL_STATE: SearchState = {
  keyword: '',
  formId: 0,
  fields: {},
  viewType: SearchViewType.filters,
  sortType: SearchSortType.relevant,
  extraFieldProps: {},
}

export const SearchActionType = enumeration(
  'setFormId',
  'updateFields',
  'updateKeyword',
  'setListView',
  'setListSort',
  'toggleSortType',
  'setExtraFieldProps',
)

export type SearchAction =
  | { type: 'setFormId'; formId: number }
  | { type: 'updateFields'; fieldUpdates: SearchFieldValues }
  | { type: 'updateKeyword'; keyword: string }
  | { type: 'setListView'; viewType: SearchViewType }
  | { type: 'setListSort'; sortType: SearchSortType }
  | { type: 'toggleSortType' }
  | { type: 'setExtraFieldProps'; extraFieldProps: ExtraFieldProps }

export function reducer(state: SearchState, action: SearchAction): SearchState {
  switch (action.type) {
    // Each form has fields of its own, and the additional options go with them.
    case SearchActionType.setFormId:
      // Must come before updateFields when both are dispatched: the other way round, the new
      // fields would be emptied at once. That holds even if the form stays the same.
      return { ...state, formId: action.formId, fields: {}, extraFieldProps: {} }
    case SearchActionType.updateFields:
      // Merges, so fields that aren't named stay. To clear one, give it an empty value such as
      // null.
      return { ...state, fields: { ...state.fields, ...action.fieldUpdates } }
    case SearchActionType.updateKeyword:
      return { ...state, keyword: action.keyword }
    case SearchActionType.setListView:
      return { ...state, viewType: action.viewType }
    case SearchActionType.setListSort:
      return { ...state, sortType: action.sortType }
    case SearchActionType.toggleSortType:
      return {
        ...state,
        sortType: state.sortType === SearchSortType.relevant ? SearchSortType.recent : SearchSortType.relevant,
      }
    case SearchActionType.setExtraFieldProps:
      // Merges by field, but the list of a named field is replaced as a whole.
      return { ...state, extraFieldProps: { ...state.extraFieldProps, ...action.extraFieldProps } }
    default:
      throw new Error(`The search knows no action "${(action as SearchAction).type}"`)
  }
}
