/*
 * Holds the chosen fields and their search texts in a reducer and shares them, with the actions on
 * them, through a context. Effects pass each half of the state on to the caller as soon as it
 * changes. The fields on offer come from a query and are joined with the chosen ones, so that a
 * chosen field is there even if the query doesn't have it. Actions name a field by its value,
 * which has to be unique.
 */
import { uniqBy } from 'es-toolkit'
import {
  type ComponentProps,
  type ComponentType,
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useReducer,
} from 'react'
import type { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import {
  type ProfileFieldOption,
  useProfileFieldsDropdownOptions,
} from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'
import {
  DEFAULT_INITIAL_STATE,
  type ProfileFieldFilterState,
  reducer,
  ProfileFieldFilterActionType as Type,
} from './reducer'

interface ProfileFieldFilter extends ProfileFieldFilterState {
  /** All fields; each can be chosen once. */
  selectableFields: (ProfileFieldOption & { disabled: boolean })[]
  /** Why the tenant's own fields aren't among them. */
  failure: ComponentProps<typeof ReadFailure>
  /**
   * Takes the first field that isn't chosen yet, and does nothing when none is left.
   */
  onAddField: () => void
  onRemoveField: (fieldValue: string) => void
  /**
   * The new field goes to the end of the list and starts with an empty text.
   */
  onUpdateField: (oldFieldValue: string, fieldValue: string) => void
  onUpdateSearchValue: (fieldValue: string, searchValue: string) => void
}
const ProfileFieldFilterContext = createContext<ProfileFieldFilter | undefined>(undefined)

/**
 * Only for elements below the provider. Elsewhere the value is undefined in spite of its type, and
 * taking it apart throws.
 */
export const useProfileFieldFilterContext = () => useContext(ProfileFieldFilterContext)!

export interface ProfileFieldFilterProps {
  initialSelectedFields?: ProfileFieldFilterState['selectedFields']
  initialSearchValues?: ProfileFieldFilterState['searchValues']
  /** Get each change at once, and have to stay the same while the dialog is open. */
  onFieldsChange: (selectedFields: ProfileFieldFilterState['selectedFields']) => void
  onSearchValuesChange: (searchValues: ProfileFieldFilterState['searchValues']) => void
}

export function ProfileFieldContextProvider({
  initialSelectedFields = DEFAULT_INITIAL_STATE.selectedFields,
  initialSearchValues = DEFAULT_INITIAL_STATE.searchValues,
  onFieldsChange,
  onSearchValuesChange,
  children,
}: ProfileFieldFilterProps & { children: ReactNode }) {
  // The initial values count for the first drawing only; later changes of these properties are
  // ignored.
  const [{ selectedFields, searchValues }, dispatch] = useReducer(reducer, {
    selectedFields: initialSelectedFields,
    searchValues: initialSearchValues,
  })
  // Runs after the first drawing too, so the caller gets its own initial values back once. A
  // callback that is new on each drawing would be called each time, and could set off an endless
  // round if it makes the caller draw again.
  useEffect(() => void onFieldsChange(selectedFields), [selectedFields, onFieldsChange])
  useEffect(() => void onSearchValuesChange(searchValues), [searchValues, onSearchValuesChange])

  const { data: offered, error, refetch } = useProfileFieldsDropdownOptions()
  // a chosen field has its name also while the profile's form is still on its way
  const selectableFields = uniqBy([...offered, ...selectedFields], ({ value }) => value).map((field) => ({
    ...field,
    disabled: selectedFields.some(({ value }) => value === field.value),
  }))
  // The default also steps in when undefined is passed, so a value that isn't among the fields
  // leads to the first free one.
  const add = (field = selectableFields.find(({ disabled }) => !disabled)) => {
    // Copies just the label and the value, which keeps the computed disabled flag out of the state
    // and away from the caller.
    if (field) dispatch({ type: Type.updateField, field: { label: field.label, value: field.value } })
  }
  const onRemoveField = (fieldValue: string) => {
    // The text goes along with the field, or it would still narrow the list and come back if the
    // field were chosen again.
    dispatch({ type: Type.removeSearchValue, fieldValue })
    dispatch({ type: Type.removeField, fieldValue })
  }
  const filter: ProfileFieldFilter = {
    selectedFields,
    selectableFields,
    failure: { error, onRetry: refetch },
    searchValues,
    // Wrapped so that the click event of a button isn't taken for the field to add.
    onAddField: () => add(),
    onRemoveField,
    onUpdateField(oldFieldValue, fieldValue) {
      // With username and first_name chosen, changing username to last_name gives first_name,
      // last_name. The text for username is dropped and that for first_name stays.
      onRemoveField(oldFieldValue)
      // Looks in the list as it was before the removal, which still has all the fields.
      add(selectableFields.find(({ value }) => value === fieldValue))
    },
    onUpdateSearchValue: (fieldValue, searchValue) =>
      dispatch({ type: Type.updateSearchValue, fieldValue, searchValue }),
  }
  return <ProfileFieldFilterContext value={filter}>{children}</ProfileFieldFilterContext>
}

/** Draws the element within a filter of its own, which gets all its properties. */
export const withProfileFieldFilterContext = (Component: ComponentType) =>
  function WithProfileFieldFilterContext(props: ProfileFieldFilterProps) {
    return (
      <ProfileFieldContextProvider {...props}>
        <Component />
      </ProfileFieldContextProvider>
    )
  }
