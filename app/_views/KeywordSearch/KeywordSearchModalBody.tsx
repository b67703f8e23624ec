import { faArrowRight } from '@fortawesome/free-solid-svg-icons/faArrowRight'
import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { DebouncedInput } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type KeyboardEvent, type MouseEvent, useRef } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { KeywordSearchListItemType } from '~/plugins/KeywordSearch/KeywordSearchListItemType'
import { KeywordHits } from './KeywordHits'
import { useKeywordSearchContext, withKeywordSearchContextProvider } from './KeywordSearchContext'
import { NoHits } from './NoHits'

// Of one height, whatever is found: else it would jump while somebody types.
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  height: 'min(40rem, 100dvh - 8rem)',
})
const Field = styled('div')(({ theme }) => ({
  display: 'flex',
  gap: '0.5rem',
  paddingBottom: '0.5rem',
  borderBottom: `1px solid ${theme.color.neutral[200]}`,
}))

interface KeywordSearchModalBodyProps extends ModalBodyProps {
  handleAdvancedSearch: (event: MouseEvent, keyword: string) => void
  listItemType: KeywordSearchListItemType
}

/** Finds things of all kinds while somebody types, and leads to the search screen. */
function KeywordSearchModalBody({
  handleAdvancedSearch,
  listItemType,
  closeModal,
  titleId,
}: KeywordSearchModalBodyProps) {
  const { keyword, onKeywordChange } = useKeywordSearchContext()
  const field = useRef<HTMLInputElement>(null)
  const searchLabel = useTranslate({ id: 'search', defaultText: 'Search' })
  const placeholder = useTranslate({ id: 'enter_keyword' })

  /** Without the wait for a pause, and once more for the same text. */
  const searchNow = () => onKeywordChange(field.current!.value)
  const openAdvancedSearch = (event: MouseEvent) => {
    handleAdvancedSearch(event, keyword)
    closeModal()
  }
  return (
    <Column>
      <Field>
        <DebouncedInput
          inputRef={field}
          value={keyword}
          onChange={(text) => text !== keyword && onKeywordChange(text)}
          onKeyDown={({ key }: KeyboardEvent) => key === 'Enter' && searchNow()}
          placeholder={placeholder}
          aria-label={placeholder}
          enterKeyHint="search"
          focusInput
          padded={false}
        />
        <Icon id={titleId} icon={faMagnifyingGlass} label={searchLabel} onClick={searchNow} />
      </Field>
      <KeywordHits
        listItemType={listItemType}
        whenEmpty={<NoHits keyword={keyword} onAdvancedSearch={openAdvancedSearch} />}
      />
      <Button
        tertiary
        text={<Translate id="open_advanced_search" defaultText="Open advanced search" />}
        rightIcon={faArrowRight}
        onClick={openAdvancedSearch}
      />
    </Column>
  )
}

export default withKeywordSearchContextProvider(KeywordSearchModalBody)
