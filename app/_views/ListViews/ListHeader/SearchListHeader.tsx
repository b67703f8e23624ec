/*
 * Builds the header of the search page, with a keyword form below the title and a subscribe button
 * at the right. The form works on the search view context, which holds the keyword, the view type
 * and the ref to the field. Typing reaches that context through the debounced field, while
 * submitting writes the field's present text there at once and then starts the search.
 */
import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { DebouncedInput } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMedia } from 'kits/settings-theme/useMedia'
import { type FormEvent, useState } from 'react'
import { useLocation } from 'react-router'
import { SearchViewType } from '~/_components/Search/SearchContext'
import { useLeadToUnreadable } from '~/_helpers/useLeadToUnreadable'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { routes } from '~/navigation/routes'
import { AlternateSearchLink } from '~/plugins/AlternateSearchLink/AlternateSearchLink'
import { HeaderIcon } from './HeaderIcon'
import { ListHeader } from './ListHeader'
import { SearchButton } from './SearchButton'
import { SearchSubscribeButton } from './SearchSubscribeButton'

/** As wide with either text. */
const Subscription = styled('div')({ width: '9rem' })
const Row = styled('form')({ display: 'flex', gap: '0.5rem', margin: '0.5rem 0' })

function KeywordForm() {
  // The form has to stand below the provider of this context, since the assertion takes its value
  // for granted.
  const { keyword, keywordRef, viewType, loading, refetch, onKeywordChange, onSearch } = useSearchViewContextState()!
  const leadToUnreadable = useLeadToUnreadable()
  // A coarse pointer is taken as a sign of an on-screen keyboard: the field is then not focused at
  // the start and gives up its focus on submit.
  const isTouched = useMedia(['(pointer: coarse)'], [true], false)
  const { pathname } = useLocation()
  /** Whoever comes to search goes on here, but not who comes to read a hit. */
  const [isBeginning] = useState(pathname === routes.search)
  const label = useTranslate({ id: 'enter_keyword', defaultText: 'Enter a keyword' })
  const handleSubmit = (event: FormEvent) => {
    // Without this the browser would send the form itself and load the page anew.
    event.preventDefault()
    if (leadToUnreadable()) return // the search would go without what the field shows
    // The ref is set whenever a submit can happen, as the field is drawn inside this very form.
    const field = keywordRef.current!
    // With results for “pump” showing and “pump” still in the field, a submit asks for the same
    // search again; with “pumps” in it this is false, and the new keyword goes on through the two
    // calls below.
    const isAskedAgain = viewType === SearchViewType.results && field.value === keyword
    if (isAskedAgain && !loading) refetch().catch(() => {}) // told by the list
    onKeywordChange(field.value) // the field itself reports only after a pause
    onSearch()
    if (isTouched) field.blur() // the keyboard would cover the results
  }
  return (
    <Row role="search" onSubmit={handleSubmit}>
      <DebouncedInput
        inputRef={keywordRef}
        value={keyword}
        onChange={onKeywordChange}
        placeholder={label}
        aria-label={label}
        enterKeyHint="search"
        focusInput={isBeginning && !isTouched}
        padded={false}
      />
      <SearchButton />
    </Row>
  )
}

export const SearchListHeader = () => (
  <ListHeader
    name={<Translate id="search_header" />}
    topLeftComponent={
      <HeaderIcon>
        <Icon icon={faMagnifyingGlass} />
      </HeaderIcon>
    }
    topRightComponent={
      <Subscription>
        <SearchSubscribeButton withText />
      </Subscription>
    }
    bottomComponent={
      <>
        <KeywordForm />
        <AlternateSearchLink />
      </>
    }
  />
)
