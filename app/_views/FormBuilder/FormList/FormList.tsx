/*
 * Shows the forms as cards with a search above them. `useForms` reads them and `filterForms`
 * narrows them by the typed text; that one narrowed list feeds the cards, the number of hits and
 * the button for a new form. A failed read is reported between the search and the cards, with a
 * way to try again, and any forms already at hand stay visible.
 */
import { faFileLines } from '@fortawesome/free-solid-svg-icons/faFileLines'
import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { Input } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { LateLoader } from 'kits/loaders/loaderIndex'
import { useMemo, useState } from 'react'
import { CardScreen } from '~/_components/FormElements/CardScreen'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { Hits } from '~/_components/PagedList/Hits'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { type ListedForm, useForms } from '~/graphql/hooks/forms/formsHooksIndex'
import { CreateNewFormButton } from './CreateNewFormButton'
import { FormCard } from './FormCard'

/**
 * Generic, so that the result has the same type as the forms passed in, even if that has more or
 * fewer members than `ListedForm`.
 */
interface Filter<Form> {
  searchText: string
  forms: Form[]
}

/** Those whose name, type or id contains the text. */
export function filterForms<Form extends Pick<ListedForm, 'id' | 'name' | 'type'>>({
  searchText,
  forms,
}: Filter<Form>) {
  // Both sides are lowered, so case doesn't matter. An empty text is contained in any other, so an
  // empty search keeps all the forms.
  const wanted = searchText.toLowerCase()
  // Null is turned into an empty text first; as a plain template string it would become "null" and
  // be found by that word.
  return forms.filter(({ id, name, type }) =>
    [name, type, id].some((text) => `${text ?? ''}`.toLowerCase().includes(wanted)),
  )
}

/** The forms that posts are written with, for administrators. */
export function FormList() {
  const { data: forms, loading, error, refetch } = useForms({ showVisibleOnly: true })
  const reading = useTryAgain(error, refetch)
  const [searchText, setSearchText] = useState('')
  // Filters again when the text or the forms change, not on other renders.
  const filteredForms = useMemo(() => filterForms({ searchText, forms }), [searchText, forms])
  const search = useTranslate({ id: 'search_for_form' })

  // The loader takes the place of the whole screen just for a first read with nothing to show.
  // Forms at hand stay during a later read, and after a failure the screen stays so that
  // `FailedRead` can be seen.
  if (loading && !forms.length && !reading.failure)
    return <LateLoader size={60} isRelative text={<Translate id="loading_forms" />} />
  // The note that no forms were found is held back after a failed read, since an empty list then
  // doesn't mean that there are none.
  return (
    <CardScreen
      title={
        <>
          <Icon icon={faFileLines} size={1.25} />
          <Translate id="form_list" />
        </>
      }
      button={<CreateNewFormButton forms={filteredForms} />}
    >
      <Input
        padded
        aria-label={search}
        placeholder={search}
        leftAdornment={<Icon icon={faMagnifyingGlass} />}
        value={searchText}
        onChange={({ target }) => setSearchText(target.value)}
      />
      <FailedRead {...reading} />
      <Hits filter={searchText} entries={filteredForms} error={error}>
        {filteredForms.map((form) => (
          <FormCard key={form.id} form={form} />
        ))}
        {!filteredForms.length && !reading.failure && (
          <NoItemsInList labelId="no_forms_found" defaultText="No forms found" />
        )}
      </Hits>
    </CardScreen>
  )
}
