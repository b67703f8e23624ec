/*
 * Lets somebody look up and change what members have answered to a post, with a search and filters
 * above the list. The search text and the answer filter are part of the request, whereas disabled
 * users are left out here, from a list already read. Changes made in the rows live in a store that
 * is created here and outlasts the single `UserList`. Typed text reaches the request only after a
 * pause, and choosing a filter drops the text that still waits.
 */
import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { faUserCheck } from '@fortawesome/free-solid-svg-icons/faUserCheck'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Checkbox, Input, Select } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { LateLoader } from 'kits/loaders/loaderIndex'
import { createStore } from 'kits/react-tools/createStore'
import { useDebounce } from 'kits/react-tools/useDebounce'
import { styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import { useId, useMemo, useState } from 'react'
import { Hits } from '~/_components/PagedList/Hits'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { useTranslate } from '~/_translate/useTranslate'
import { type ResponseFilter, usePostViewerInputStats } from '~/graphql/hooks/posts/postsHooksIndex'
import { CHECKED_IN, type MemberChanges } from './memberRows'
import { UserList } from './UserList'
import type { AnswerSettings } from './UserRow'

/** How long the member pauses before the search is sent, in ms. */
const SEARCH_PAUSE = 1000

const Column = styled('div')({ width: '36rem', maxWidth: '100%' })
const Header = styled('header')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', padding: '1rem' })
const Heading = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', paddingRight: '1.5rem' })
const Controls = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 3fr) minmax(0, 2fr)', gap: '0.5rem' })
// The box of 2.5rem has its mark in the middle, which stands below the edge of the fields.
const Choice = styled('label')({
  display: 'flex',
  alignItems: 'center',
  margin: '0 0 -0.5rem -0.625rem',
  cursor: 'pointer',
})
/** Always as high, so that the dialog keeps its size while somebody searches. */
const Body = styled('div')(({ theme }) => ({
  position: 'relative',
  height: 'clamp(10rem, 100dvh - 21rem, 25rem)',
  background: theme.color.white,
}))

interface ManageViewerInputModalBodyProps extends ModalBodyProps, AnswerSettings {
  title: string
  /** Of the search. */
  placeholder?: string
  /**
   * Shows the box for disabled users. Without it `showDisabled` stays true, and they are listed
   * with the others.
   */
  addDisabledFilter?: boolean
}

/** What each reader has answered to a post, for those who may change it. */
export function ManageViewerInputModalBody({
  title,
  placeholder,
  addDisabledFilter,
  titleId,
  closeModal: _,
  ...settings
}: ManageViewerInputModalBodyProps) {
  const [responseFilter, setResponseFilter] = useState<ResponseFilter>('all')
  const [searchQuery, setSearchQuery] = useState('')
  // What the field shows, ahead of `searchQuery`, which follows after the pause and goes into the
  // request. With one state for both, either each letter would ask the server or the field would
  // lag behind the typing.
  const [searchQueryLocal, setSearchQueryLocal] = useState('')
  const [showDisabled, setShowDisabled] = useState(true)
  // Created in the initialiser, so it is the same store at each drawing. It has to live above
  // `UserList`, which is mounted anew with another search or filter: a change still on its way
  // would be forgotten with the old list.
  const [changes] = useState<MemberChanges>(() => createStore({}))
  const disabledId = useId()
  const searchText = useTranslate({ id: 'search', defaultText: 'Search' })
  const filterText = useTranslate({ id: 'filter', defaultText: 'Filter' })

  // All of `settings` goes on to the memoised rows. `closeModal` is taken out above although
  // nothing calls it: a new function from the parent would otherwise draw the rows again.
  const { postId, options, addCheckIn } = settings
  // Serves as the request's variables and, as text, as the `key` of the list. `showDisabled` stays
  // out of it, so ticking that box neither alters the request nor mounts the list anew.
  const asked = { postId, responseFilter, searchQuery }
  const { error, data, refetch } = usePostViewerInputStats(asked, 'network-only')
  const failedRead = useTryAgain(error, refetch)
  // Only for `Hits`, and undefined until there is data. `UserList` gets the whole answer and
  // filters its own rows, which may include members that are missing here.
  const listed = data?.users?.filter(({ user }) => user && (showDisabled || user.status !== 'disabled'))

  const search = useDebounce(setSearchQuery, SEARCH_PAUSE)
  const type = (text: string) => {
    setSearchQueryLocal(text)
    search(text)
  }
  // The waiting search has to be cancelled, or it would set `searchQuery` after the reset and ask
  // for a text that the field no longer shows. Whoever types and picks a filter within the 1000 ms
  // sends one request, with the filter and without the text.
  const filter = (value: ResponseFilter) => {
    search.cancel()
    setResponseFilter(value)
    setSearchQuery('')
    setSearchQueryLocal('')
  }

  // The same list each time, or all rows would be drawn anew with it.
  const adjustedOptions = useMemo(
    () => (addCheckIn ? [{ value: CHECKED_IN, label: 'Checked In' }, ...options] : options),
    [addCheckIn, options],
  )
  // Made anew at each drawing, which does no harm as only the filter field takes it; the rows get
  // `adjustedOptions`.
  const filterOptions = [{ value: 'all', label: 'All' }, ...adjustedOptions]

  return (
    <Column>
      <Header>
        <Heading>
          <Icon icon={faUserCheck} size={1.5} />
          <T4 as="h2" id={titleId}>
            {title}
          </T4>
        </Heading>
        {failedRead.failure ? (
          <FailedRead {...failedRead} />
        ) : (
          <>
            <Controls>
              <Input
                aria-label={placeholder ?? searchText}
                placeholder={placeholder}
                leftAdornment={<Icon icon={faMagnifyingGlass} />}
                value={searchQueryLocal}
                onChange={({ target }) => type(target.value)}
              />
              <Select
                aria-label={filterText}
                options={filterOptions}
                value={responseFilter}
                onChange={({ target }) => filter(target.value)}
              />
            </Controls>
            {addDisabledFilter && (
              <Choice htmlFor={disabledId}>
                <Checkbox
                  id={disabledId}
                  noBorder
                  fullWidth={false}
                  checked={showDisabled}
                  onChange={(_, isTicked) => setShowDisabled(isTicked)}
                />
                <T6 as="span">Include disabled users who attended</T6>
              </Choice>
            )}
          </>
        )}
      </Header>
      {!failedRead.failure && (
        <Body>
          <Hits filter={{ ...asked, showDisabled }} entries={listed}>
            {data ? (
              <UserList
                key={JSON.stringify(asked)}
                {...{ title, showDisabled, changes, ...settings }}
                stats={data}
                options={adjustedOptions}
              />
            ) : (
              <LateLoader size={40} text="Loading users" />
            )}
          </Hits>
        </Body>
      )}
    </Column>
  )
}
