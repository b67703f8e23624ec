import { useOnChange } from 'kits/react-tools/useOnChange'
import { createContext, type ReactNode, useContext, useMemo, useRef, useState } from 'react'
import { isGone } from '~/_components/ReadFailure/isGone'
import {
  SearchActionType,
  type SearchFieldValue,
  type SearchSortType,
  type SearchViewType,
  useSearchContextState,
} from '~/_components/Search/SearchContext'
import { useTranslate } from '~/_translate/useTranslate'
import { useForms, useSearchableFormsForUser } from '~/graphql/hooks/forms/formsHooksIndex'
import { useBadgesSettings } from '~/graphql/hooks/settings/featureSwitches'
import {
  getFieldLabels,
  getFields,
  getFormOptions,
  getSearchForms,
  hasAdditionalFilterOptions,
  type SearchField,
} from './searchForms'

const noAdditionalOptions = {
  adv_has_file: 0,
  adv_has_image: 0,
  adv_has_video: 0,
  adv_members: '',
  txt_adv_members: '',
  adv_loops: '',
  txt_adv_loops: '',
  adv_include_archived: false,
  adv_start: null,
  adv_end: null,
}

/** What members are searched by beside the fields of their form. */
function useMemberFields(): SearchField[] {
  const { enabled } = useBadgesSettings()
  const disabledUsers = useTranslate({ id: 'search_disabled_users', defaultText: 'Search disabled members' })
  const badge = useTranslate({ id: 'search_by_badge_id', defaultText: 'Badge' })
  return useMemo(
    () => [
      { name: 'adv_search_disabled', searchType: 'boolean', label: { search: disabledUsers } },
      ...(enabled ? [{ name: 'badgeId', searchType: 'badge', label: { search: badge } }] : []),
    ],
    [enabled, disabledUsers, badge],
  )
}

/** What the search can be narrowed by, as the panels show it. */
function useSearchFields() {
  const {
    state: { formId },
    form,
  } = useSearchContextState()
  const forms = useForms()
  const searchable = useSearchableFormsForUser()
  const memberFields = useMemberFields()
  const formOptions = useMemo(
    () => getFormOptions(getSearchForms(forms.data, searchable.data)),
    [forms.data, searchable.data],
  )
  const shown = useMemo(() => {
    const [shownForm] = getSearchForms(form.data ? [form.data] : [], searchable.data)
    const fields = getFields(shownForm, memberFields)
    return { fields, fieldLabels: getFieldLabels(fields) }
  }, [form.data, searchable.data, memberFields])
  return {
    formOptions,
    ...shown,
    /** The fields of the form are on their way. */
    areFieldsAwaited: !!formId && [form, searchable].some(({ data, loading }) => !data && loading),
    /** What was read before stays where it can't be read anew. */
    formsError:
      (forms.data.length ? undefined : forms.error) ??
      (searchable.data ? undefined : searchable.error) ??
      (!formId || form.data || form.loading ? undefined : (form.error ?? isGone)),
    refetchForms: () =>
      Promise.allSettled([forms, searchable, ...(formId ? [form] : [])].map((read) => read.refetch())),
  }
}

/** Changes the search. They stay the same. */
function useSearchActions() {
  const { dispatch, onSearch } = useSearchContextState()
  const keywordRef = useRef<HTMLInputElement>(null)
  const actions = useMemo(() => {
    const updateFields = (fieldUpdates: Record<string, SearchFieldValue>) =>
      dispatch({ type: SearchActionType.updateFields, fieldUpdates })
    const onFormChange = (formId: number) => dispatch({ type: SearchActionType.setFormId, formId })
    const onKeywordChange = (keyword: string) => dispatch({ type: SearchActionType.updateKeyword, keyword })
    return {
      onFormChange,
      onKeywordChange,
      onFieldChange: ({ name, value }: { name: string; value: SearchFieldValue }) => updateFields({ [name]: value }),
      onRemoveField: (name: string) =>
        name === 'form_id_i' ? onFormChange(0) : updateFields({ [name]: '', [`txt_${name}`]: '' }),
      onRemoveKeyword: () => onKeywordChange(''),
      onFocusKeywordInput: () => keywordRef.current?.focus(),
      onToggleListType: (viewType: SearchViewType) => dispatch({ type: SearchActionType.setListView, viewType }),
      onSortByClick: (sortType: SearchSortType) => dispatch({ type: SearchActionType.setListSort, sortType }),
      resetAdditionalOptions() {
        updateFields(noAdditionalOptions)
        dispatch({ type: SearchActionType.setExtraFieldProps, extraFieldProps: { adv_members: [], adv_loops: [] } })
      },
    }
  }, [dispatch])
  return { ...actions, onSearch, keywordRef }
}

function useSearchView() {
  const { state, dispatch: _, searchValue: __, ...found } = useSearchContextState()
  const { fields: activeFields, ...shown } = state
  const { resetAdditionalOptions, ...actions } = useSearchActions()

  const isNarrowed = hasAdditionalFilterOptions(activeFields)
  const [showMoreOptions, setShowMoreOptions] = useState(isNarrowed)
  useOnChange(isNarrowed, (isNarrowed) => isNarrowed && setShowMoreOptions(true))
  const onShowMoreOptions = ({ target: { checked } }: { target: { checked: boolean } }) => {
    if (!checked) resetAdditionalOptions()
    setShowMoreOptions(checked)
  }
  return {
    ...shown,
    ...useSearchFields(),
    /** The values of fields and additional options, by name. */
    activeFields,
    ...found,
    ...actions,
    showMoreOptions,
    onShowMoreOptions,
  }
}

const SearchViewContext = createContext<ReturnType<typeof useSearchView> | null>(null)

/** What the panels of the search show, and what they can do with it. Null outside of the search's pane. */
export const useSearchViewContextState = () => useContext(SearchViewContext)

/** Stands within a `SearchContextProvider`. */
export const SearchViewContextProvider = ({ children }: { children: ReactNode }) => (
  <SearchViewContext value={useSearchView()}>{children}</SearchViewContext>
)
