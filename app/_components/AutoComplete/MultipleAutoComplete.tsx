/*
 * Joins the UI kit's Autocomplete to a value that the owner holds: the typed text lives here,
 * chosen items come in as value and leave through onStateChange. Typing changes the text at once
 * and reports it, trimmed, after a debounce; new options then come in as properties and
 * useOptionList makes the rows of them. Clicks and the Enter key meet in handleOnChange, while
 * paste and a text taken at the end report to the owner themselves. On mobile a cover over the
 * field opens a full-screen copy, marked by inMobileModal, which is fed by bus messages.
 */
import Autocomplete from '@mui/material/Autocomplete'
import { useCloseEnclosingModal } from 'kits/editor/modals/modalIndex'
import { FieldName } from 'kits/form-controls/FieldName'
import { BusMessageType, useSendBusMessage } from 'kits/message-bus/MessageBus'
import { HeldBack, useHeldBack } from 'kits/react-tools/HeldBack'
import { useDebounce } from 'kits/react-tools/useDebounce'
import { useLatest } from 'kits/react-tools/useLatest'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import {
  type ClipboardEvent,
  type KeyboardEvent,
  type SyntheticEvent,
  useContext,
  useEffect,
  useId,
  useRef,
  useState,
} from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { AutoCompleteInput } from './AutoCompleteInput'
import { renderOption } from './AutoCompleteOption'
import { AutoCompleteTags } from './AutoCompleteTags'
import {
  type Change,
  getChangedValue,
  handleOnAutoCompletePaste,
  MAX_PASTE_ITEMS_ALLOWED,
  MENU_PLACEHOLDER,
  SEARCH_AGAIN,
} from './autoCompleteCallbacks'
import { MobilePopper } from './MobilePopper'
import type { MultipleAutoCompleteProps } from './MultipleAutoCompleteProps'
import { Popper } from './Popper'
import { ChangeIcon, CloseIcon, LockIcon, PopupIcon } from './styledIcons'
import { useEnterKey } from './useEnterKey'
import { useFilledList } from './useFilledList'
import { useOpenAtStart } from './useOpenAtStart'
import { useOptionList } from './useOptionList'
import { useSearchedText } from './useSearchedText'
import { useTakenAtEnd } from './useTakenAtEnd'

const Frame = styled('div')({
  position: 'relative',
  // room for the list below the field and above the keyboard, which makes only the shell's page smaller
  '&[data-full-screen]': { display: 'flex', flexDirection: 'column', height: '40dvh', minHeight: '17rem' },
  '&[data-full-screen=shell]': { height: '85dvh' },
})
/**
 * An invisible button over the frame. It catches the press before the field does, and is used for
 * the whole field on mobile and for just the right end of a locked field, whose own controls are
 * disabled.
 */
const Cover = styled('button')(({ theme }) => ({
  position: 'absolute',
  zIndex: 1,
  inset: 0,
  padding: 0,
  border: 0,
  borderRadius: 6,
  background: 'none',
  cursor: 'pointer',
  '&:focus-visible': { outline: `2px solid ${theme.color.neutral[600]}` },
}))

/**
 * Shared, so that a missing property is the same array at each render and doesn't set off effects
 * that depend on it. It is also compared by identity below: an owner that passes its own empty
 * array counts as having a list.
 */
const none: never[] = []
const doNothing = () => {}
/** Says that something would be lost. No save has to wait for it: on the way to its button the field is left. */
const typed = Promise.resolve()

/** The one picker of the client: chosen items as tags, a text to search by, and the list of what can be chosen. */
export default function MultipleAutoComplete(given: MultipleAutoCompleteProps) {
  // What the hook returns comes last and so replaces given properties of the same name. The
  // full-screen copy is handed this merged object, not the given one.
  const props = { ...given, ...useSearchedText(given) }
  const {
    value = none,
    onStateChange = doNothing,
    options = none,
    suppressionList = none,
    loading,
    onInputChange,
    async: isAsync = false,
    searchedText,
    hasFailed = false,
    fetchMore,
    allowCreateOption = false,
    autoSelect = allowCreateOption,
    allowPaste = false,
    maxPasteItemsAllowed = MAX_PASTE_ITEMS_ALLOWED,
    limitSelectOption = -1,
    limitTags,
    hideSelected = false,
    sortable = false,
    placeholder,
    label,
    width = 'auto',
    padded,
    required = false,
    autoFocus,
    startsOpen = false,
    onFocus,
    disabled = false,
    allowChangeOption,
    changeOptionCallback,
    inMobileModal = false,
    ...kit
  } = props
  const uniqueId = useId()
  // the page may still hold the given one
  const id = inMobileModal ? uniqueId : (kit.id ?? uniqueId)
  // Kept as typed, blanks included; searching and comparing use the trimmed form.
  const [text, setText] = useState('')
  const [isOpen, setOpen] = useState(false)
  const frame = useRef<HTMLDivElement>(null)
  const latestProps = useLatest(props)
  // whoever has chosen by then is at the next field, which the list would cover
  useOpenAtStart(frame, startsOpen, () => !latestProps.current.value?.length && setOpen(true))
  // Set by a paste that is refused and shown above the field until the text next changes.
  const [error, setError] = useState<PhraseError>()
  const { isMobile } = useMobileDesktopMedia()
  const { openModal } = useModal()
  const closeFullScreen = useCloseEnclosingModal()
  const sendBusMessage = useSendBusMessage()
  const hint = useTranslate({ id: 'type_to_search_ellipsis' })
  const failure = useTranslate({ id: 'picker_search_failed', defaultText: 'The search has failed. Try again' })
  const change = useTranslate({ id: 'change', defaultText: 'Change' })
  // Waits for a pause in typing. Whoever needs the answer at once, such as Enter or the retry row,
  // calls flush on it.
  const reportText = useDebounce(onInputChange, 500)

  /** What is looked for: phones add a blank behind each word. */
  const wanted = text.trim()
  const heldBack = useContext(HeldBack)
  // A typed text counts as something to lose only where autoSelect would make a choice of it;
  // elsewhere it is a mere search.
  useHeldBack(() => (autoSelect && wanted ? typed : undefined))

  /** There is nothing to choose from, and so no list before somebody types. */
  const takesTextsOnly = allowCreateOption && options === none
  // -1 means no limit. The comparison is >= because an owner may pass more items than the limit
  // allows.
  const isOverLimit = limitSelectOption !== -1 && value.length >= limitSelectOption
  // The options belong to an older text. With "ann" typed and "an" searched they are outdated even
  // before loading starts, as the debounce is still waiting. An empty text is outdated only while
  // something loads.
  const isOutdated = isAsync && (!!loading || (!!wanted && wanted !== searchedText))
  // filteredOptions is what a change, a paste or Enter can pick from; shownOptions is what the kit
  // gets to draw. Keep them apart, since only the first is passed to getChangedValue.
  const { filteredOptions, shownOptions, filterOptions, listProps } = useOptionList({
    options,
    suppressionList,
    loading,
    text,
    allowCreateOption,
    isAsync,
    isOutdated,
    failure: hasFailed ? failure : undefined,
  })
  // The full-screen copy passes no fetchMore here; its list still gets it through the popper's
  // properties.
  useFilledList({ options, value, suppressionList, loading, fetchMore: inMobileModal ? undefined : fetchMore })

  // The full-screen copy follows the field in the page.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the other properties change with these
  useEffect(() => {
    // Only the field in the page sends, or the copy would answer its own news. The uniqueId is the
    // one given to openModal, which lets a listener tell this field from other pickers.
    if (!inMobileModal) sendBusMessage({ type: BusMessageType.autoCompleteOptions, params: { props, uniqueId } })
  }, [value, loading, options, searchedText])

  // With || an empty string falls through to the next choice, so the field isn't left with an
  // empty name while a hint exists. A label that is an element can't serve as a dialog title,
  // hence the check for a string below.
  const unseenName = useContext(FieldName) || placeholder || hint
  const name = typeof label === 'string' && label ? label : unseenName
  // The properties go along as they are at the press, and latestProps as a reference to the
  // current ones. The held-back context is handed over as a value too.
  const openFullScreen = () =>
    openModal(
      ModalTypes.mobileAutoComplete,
      { fullScreen: true, noAnimation: true, title: name },
      { autoCompleteProps: props, latestProps, uniqueId, heldBack },
    )

  // The text is set in any case, but reported only when its trimmed form differs: going from "ann"
  // to "ann " starts no new search. Each change also takes away the error of an earlier paste.
  const handleOnInputChange = (event: SyntheticEvent | null, next: string, reason: string) => {
    setText(next)
    setError(undefined)
    if (next.trim() !== wanted) reportText(event, next.trim(), reason)
  }

  // Fills in what is the same for each kind of change. A falsy result means that nothing changes,
  // and callers must then leave the owner alone.
  const getChanged = (change: Pick<Change, 'newValue' | 'reason' | 'option'>) =>
    getChangedValue({ ...change, value, options: filteredOptions, allowCreateOption, limitSelectOption })

  // Choosing, removing and clearing by the kit arrive here, and so does a choice made by Enter.
  // The retry row has to be caught first, or it would be treated as an item to choose.
  const handleOnChange = ({ newValue, reason, option }: Pick<Change, 'newValue' | 'reason' | 'option'>) => {
    enterKey.forget()
    // A free text arrives as a string, which has no type to look at.
    if (typeof option === 'object' && option.type === SEARCH_AGAIN) {
      setText(text) // the UI kit has just emptied the field
      // Emptying the field has queued a report of an empty text. This call takes its place in the
      // debounce, and flush sends it without the wait.
      reportText(null, wanted, 'input')
      return reportText.flush()
    }
    // In the page a choice closes the list; the full-screen copy keeps it open for further
    // choices. The retry has returned before this, so its list stays open for the new answer.
    if (!inMobileModal && (reason === 'selectOption' || reason === 'createOption')) setOpen(false)
    const changed = getChanged({ newValue, reason, option })
    if (!changed) return
    onStateChange(changed)
    // With a limit of 1 there is nothing more to choose, so the dialog closes. The timeout lets
    // this handler and the owner's update finish first.
    if (inMobileModal && limitSelectOption === 1) setTimeout(() => closeFullScreen?.(), 10)
  }

  const [answer] = filteredOptions
  // Counts the options before filtering: if two came in and the filter leaves one, that one is not
  // taken for the only hit. An item already chosen doesn't count either, so Enter can't add it
  // twice.
  const isOnlyHit = isAsync && options.length === 1 && answer && !value.some(({ id }) => id === answer.id)
  // Loading is asked separately because isOutdated ignores it in pickers that aren't async. The
  // callbacks above use this constant before its line, which works since they run after the
  // render.
  const enterKey = useEnterKey({
    wanted,
    isAnswered: !loading && !isOutdated,
    hasFailed,
    takesTexts: allowCreateOption,
    onlyHit: isOnlyHit ? answer : undefined,
    choose(option) {
      // The same order as with a click: the text is emptied first, then the choice is handled. The
      // event is null because none belongs to a choice that had to wait for its answer.
      handleOnInputChange(null, '', 'selectOption')
      handleOnChange({ newValue: [...value, option], reason: 'selectOption', option })
    },
    // Opens the list, so that the answer can be seen, and sends the waiting report now.
    askNow() {
      setOpen(true)
      reportText.flush()
    },
  })

  // The text is offered as an option with the reason 'blur'. If getChangedValue makes nothing of
  // it, the text stays and the owner hears nothing.
  useTakenAtEnd(autoSelect, () => {
    const changed = getChanged({ newValue: value, reason: 'blur', option: text })
    if (!changed) return
    setText('')
    onStateChange(changed)
  })

  const handleOnPaste = (e: ClipboardEvent) => {
    // There are three cases: 'asText' leaves the paste to the browser, false blocks it, and true
    // has the pasted content turned into items.
    if (allowPaste === 'asText') return
    if (!allowPaste) return e.preventDefault()
    // A maximum of 0 falls back to the default as well. A limit on the choice lowers it further:
    // 20 allowed by paste and 5 by the picker make 5.
    const limit = maxPasteItemsAllowed || MAX_PASTE_ITEMS_ALLOWED
    handleOnAutoCompletePaste({
      e,
      value,
      onStateChange,
      options: filteredOptions,
      setError,
      maxPasteItemsAllowed: limitSelectOption === -1 ? limit : Math.min(limit, limitSelectOption),
      takesTextsOnly,
    })
  }

  // Enter is left wholly to useEnterKey. In a full picker with no text, Backspace empties the
  // choice here, and the event is stopped because the kit, listening further out, would handle the
  // same key. Below the limit the kit's own Backspace applies.
  const handleOnKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    if (event.key === 'Enter') return enterKey.handleEnter(event)
    if (!isOverLimit || event.key !== 'Backspace' || event.currentTarget.value) return
    event.stopPropagation()
    onStateChange([])
  }

  // A locked field shows that it can be changed when its owner allows it; the button that reacts
  // to the press is the cover laid over this icon.
  const OpenIcon = !disabled ? PopupIcon : allowChangeOption ? ChangeIcon : LockIcon
  return (
    <>
      {error && <ErrorMessageBox error={error} />}
      <Frame
        ref={frame}
        style={{ width }}
        data-full-screen={inMobileModal ? (isNativeShell() ? 'shell' : 'page') : undefined}
      >
        <Autocomplete<SearchEntity, true, boolean, boolean>
          {...kit}
          id={id}
          multiple
          // Only a picker that takes texts is free: in others Enter must not wipe a text that names nothing.
          freeSolo={allowCreateOption}
          autoSelect={autoSelect}
          autoHighlight={enterKey.highlightsFirst}
          onHighlightChange={(_, option, reason) => option && reason === 'keyboard' && enterKey.goneByArrow()}
          clearOnBlur={false}
          selectOnFocus={false}
          handleHomeEndKeys={false}
          // what looks like the end may be followed by the next page
          disableListWrap
          filterSelectedOptions
          disablePortal
          forcePopupIcon={disabled || !takesTextsOnly}
          size="small"
          openOnFocus={inMobileModal}
          inputValue={text}
          open={isOpen && !(takesTextsOnly && !wanted)}
          onOpen={() => setOpen(true)}
          onClose={(_, reason) => {
            // After a choice handleOnChange decides whether the list closes, so the kit's wish is
            // ignored. Leaving the field closes the list but, unlike Escape, doesn't make enterKey
            // forget.
            if (reason === 'selectOption') return
            if (reason !== 'blur') enterKey.forget()
            setOpen(false)
          }}
          // with its own closing the UI kit forgets the highlighted row whenever the list changes
          disableCloseOnSelect={!enterKey.isHighlightOutdated}
          disableClearable={isOverLimit || hideSelected} // nobody sees what it would take out
          disabled={disabled}
          loading={loading}
          loadingText={<Translate id="loading_search_results" defaultText="Searching..." />}
          noOptionsText={<Translate id="no_options" defaultText="No Options" />}
          openText={useTranslate({ id: 'open_list', defaultText: 'Open' })}
          closeText={useTranslate({ id: 'close', defaultText: 'Close' })}
          clearText={useTranslate({ id: 'clear_field', defaultText: 'Clear' })}
          value={value}
          options={shownOptions}
          filterOptions={filterOptions}
          isOptionEqualToValue={(option, chosen) => typeof chosen !== 'string' && option.id === chosen.id}
          getOptionKey={(option) => (typeof option === 'string' ? option : option.id)}
          getOptionLabel={(option) => (typeof option === 'string' ? option : (option.label ?? ''))}
          getOptionDisabled={({ type }) => type === MENU_PLACEHOLDER}
          onChange={(_, newValue, reason, details) => handleOnChange({ newValue, reason, option: details?.option })}
          onInputChange={handleOnInputChange}
          renderOption={renderOption}
          renderValue={(_, getTagProps) => (
            <AutoCompleteTags
              {...{ value, onStateChange, getTagProps, limitSelectOption, hideSelected, sortable, limitTags }}
            />
          )}
          renderInput={(params) => (
            <AutoCompleteInput
              id={id}
              params={params}
              label={label}
              padded={padded}
              required={required}
              count={value.length}
              loading={loading}
              aria-label={label ? undefined : unseenName}
              // the tags stand beside the text, where nobody who tabs through the form hears them
              aria-description={value.map((chosen) => chosen.label).join(', ') || undefined}
              aria-busy={enterKey.isWaiting || undefined}
              placeholder={isOverLimit ? '' : placeholder || hint}
              // full: whatever is typed on whatever keyboard is refused
              maxLength={isOverLimit ? 0 : undefined}
              autoFocus={inMobileModal || autoFocus}
              onFocus={(event) => {
                if (event.target.value) setOpen(true) // of what stands there, nothing was chosen yet
                onFocus(event)
              }}
              onKeyDown={handleOnKeyDown}
              onPaste={handleOnPaste}
            />
          )}
          clearIcon={<CloseIcon />}
          popupIcon={<OpenIcon />}
          slots={{ popper: inMobileModal ? MobilePopper : Popper }}
          slotProps={{
            popper: { fetchMore } as object,
            listbox: {
              ...listProps,
              'aria-labelledby': label ? `${id}-caption` : undefined,
              'aria-label': label ? undefined : unseenName,
            },
          }}
        />
        {disabled && allowChangeOption && (
          <Cover
            type="button"
            id={`${id}-change`}
            aria-label={change}
            aria-labelledby={label ? `${id}-change ${id}-caption` : undefined}
            style={{ left: 'auto', width: '2.5rem' }}
            onClick={changeOptionCallback}
          />
        )}
        {/* for touch only: by keyboard the field itself is used */}
        {!disabled && isMobile && !inMobileModal && (
          <Cover
            type="button"
            aria-label={label ? undefined : name}
            aria-labelledby={label ? `${id}-caption` : undefined}
            aria-haspopup="dialog"
            tabIndex={-1}
            onClick={openFullScreen}
          />
        )}
      </Frame>
    </>
  )
}
