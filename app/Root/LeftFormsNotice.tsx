/*
 * Shows a lasting notice at the bottom of the page, with rows for the written work that still
 * waits in `waitingWork`. The effect in `LeftFormsNotice` puts it up after `PATIENCE`; from then
 * on `Forms` reads the store itself, so rows come and go without a new notice. A press on a
 * discard button goes up through `onDrop` to `askToDrop`, which opens a confirmation, and the
 * confirmed action calls `takeBack` or `dropAside`. What `LeftFormsNotice` draws in its own place
 * is just the guard that asks before a sign-out.
 */
import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { groupBy } from 'es-toolkit'
import { TextButton } from 'kits/buttons/TextButton'
import { Icon } from 'kits/icons/iconIndex'
import { useStore } from 'kits/react-tools/useStore'
import { dropAside, type Luggage, takeBack, waitingWork } from 'kits/session-native/luggage'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { ToastFrame, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent, useState } from 'react'
import { Link } from 'react-router'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { type Phrase, useTranslate } from '~/_translate/useTranslate'
import { RouteLeavingGuard } from '~/navigation/RouteLeavingGuard'
import { routes } from '~/navigation/routes'

/** Most forms open with their screen, and take their words back until then, in ms. */
const PATIENCE = 2000

/** On phones it would cover what is being written, and the newest messages of a chat with their buttons. */
const OutOfTheWay = styled('div')(({ theme }) => ({
  [`@media ${theme.mediaBreakpoints.mobile}`]: {
    'body:has(:is(input, textarea, [contenteditable=true]):focus, .chat-view-container) &': { display: 'none' },
  },
}))
const Box = styled('div')({ display: 'flex', alignItems: 'flex-start', gap: '0.5rem' })
const Text = styled(T6)({ maxWidth: '24rem' })
const List = styled('ul')({ margin: 0, padding: 0, listStyle: 'none' })
const Row = styled('li')({
  display: 'flex',
  justifyContent: 'space-between',
  gap: '1rem',
  '& > *': { padding: '0.625rem 0', color: 'inherit' },
  '& > button': { flexShrink: 0 },
})

/**
 * The two fields that `Forms` groups by and a row shows.
 */
interface LeftForm {
  heading: string
  path: string
}
/**
 * Takes the question to ask and what to do after a yes. Rows hand over both and drop nothing
 * themselves.
 */
type Drop = (question: Phrase, drop: () => void) => void

/**
 * `%{form}` is still open here: `FormRow` adds the heading as `extraProps` when the button is
 * pressed.
 */
const dropFormQuestion = {
  id: 'discard_left_form_question',
  defaultText: 'Discard what you wrote in “%{form}”? It can’t be brought back.',
}
const dropAsideQuestion = {
  id: 'discard_left_as_member_question',
  defaultText: 'Discard what you wrote as %{name}? It can’t be brought back.',
}

/**
 * `names` are the store's keys of all entries behind this one row. A yes takes back each of them,
 * as the member sees them as a single form.
 */
function FormRow({ form, names, onDrop }: { form: LeftForm; names: string[]; onDrop: Drop }) {
  // The visible button says just “Discard” in each row, so its label names the form for those who
  // hear the page.
  const dropIt = useTranslate({
    id: 'discard_left_form',
    defaultText: 'Discard what you wrote in “%{form}”',
    extraProps: { form: form.heading },
  })
  return (
    <Row>
      <Link to={form.path}>{form.heading}</Link>
      <TextButton
        type="button"
        aria-label={dropIt}
        onClick={() =>
          onDrop({ ...dropFormQuestion, extraProps: { form: form.heading } }, () => names.forEach(takeBack))
        }
      >
        <Translate id="discard" defaultText="Discard" />
      </TextButton>
    </Row>
  )
}

/** What an administrator has written as somebody else is found by that member's screens alone. */
function AsideRow({ luggage, onDrop }: { luggage: Luggage; onDrop: Drop }) {
  // One object fills the label, the sentence and the question, so that all three name the same
  // member.
  const extraProps = { name: luggage.memberName ?? '' }
  const dropIt = useTranslate({
    id: 'discard_left_as_member',
    defaultText: 'Discard what you wrote as %{name}',
    extraProps,
  })
  // Plain text stands where `FormRow` has a link: the words can't be reached from this account.
  return (
    <Row>
      <span>
        <Translate
          id="left_as_member"
          defaultText="What you wrote as %{name} isn’t saved yet. Switch to that account to go on."
          extraProps={extraProps}
        />
      </span>
      <TextButton
        type="button"
        aria-label={dropIt}
        onClick={() => onDrop({ ...dropAsideQuestion, extraProps }, () => dropAside(luggage))}
      >
        <Translate id="discard" defaultText="Discard" />
      </TextButton>
    </Row>
  )
}

/**
 * Names the forms, and nothing of what was written: others may see the screen. A dialog of several parts counts once. On a
 * phone it covers much of the page, which members may need first: then they fold it.
 */
function Forms({ onDrop }: { onDrop: Drop }) {
  const { forms, aside } = useStore(waitingWork, (work) => work)
  // Entries with the same path and heading become one row. Three entries, two of them with path
  // `/a` and heading `Event` and one with `/b` and `Event`, give two rows, and the first of these
  // carries two names.
  const rows = Object.values(groupBy(Object.entries(forms), ([, { heading, path }]) => `${path} ${heading}`))
  // Folding lives in this component alone: it lasts as long as the notice is mounted, and changes
  // nothing in the store.
  const [isOpen, setOpen] = useState(true)
  // Serves twice: above the list while the notice is open, and as the icon's label once it is
  // folded. With nothing but `aside` rows it is left out above the list, since there is no form
  // here to open again.
  const text = useTranslate({
    id: 'left_forms',
    defaultText: 'What you wrote here isn’t saved yet. Open it again to go on:',
  })
  const fold = useTranslate({ id: 'show_less', defaultText: 'Show less' })
  // Folded, the frame gives up its least width and its padding, and shrinks to the icon.
  return (
    <ToastFrame style={isOpen ? undefined : { minWidth: 0, padding: 0 }}>
      <Box>
        {isOpen && (
          <Text as="div">
            {rows.length > 0 && text}
            <List>
              {rows.map((row) => {
                // A group has at least one entry, so the first is there. It can stand for the
                // others, as path and heading are what they were grouped by; its name is the row's
                // key.
                const [[name, form]] = row as [[string, LeftForm]]
                return <FormRow key={name} form={form} names={row.map(([each]) => each)} onDrop={onDrop} />
              })}
              {aside.map((luggage) => (
                <AsideRow key={luggage.memberId} luggage={luggage} onDrop={onDrop} />
              ))}
            </List>
          </Text>
        )}
        <Icon
          icon={isOpen ? faXmark : faCircleInfo}
          size={isOpen ? 2 : 2.5}
          label={isOpen ? fold : text}
          aria-expanded={isOpen}
          onClick={() => setOpen(!isOpen)}
        />
      </Box>
    </ToastFrame>
  )
}

/** Stays until each form has its words back, or the member has dropped them. */
export default function LeftFormsNotice() {
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const { openModal } = useModal()
  // An effect event sees the newest `openModal` without being a dependency of the effect below. As
  // a dependency, a changed `openModal` would close the notice, start the wait anew and forget
  // that it was folded.
  const askToDrop = useEffectEvent<Drop>((question, drop) => {
    openModal(
      ModalTypes.confirmAction,
      { onTop: true },
      {
        message: <Translate {...question} />,
        confirmButtonText: <Translate id="discard" defaultText="Discard" />,
        confirmAction: drop,
      },
    )
  })
  useEffect(() => {
    // The same key goes to `enqueueSnackbar` and to `closeSnackbar`, so the cleanup closes this
    // notice and no other.
    const key = 'left-forms'
    const timer = setTimeout(() => {
      enqueueSnackbar('left forms', {
        key,
        persist: true,
        holdsWork: true,
        anchorOrigin: { vertical: 'bottom', horizontal: 'center' },
        // The content gets no data from here: it is made once, while the forms may change as long
        // as the notice stands.
        content: () => (
          <OutOfTheWay>
            <Forms onDrop={(...question) => askToDrop(...question)} />
          </OutOfTheWay>
        ),
      })
    }, PATIENCE)
    // Covers both cases: gone before the wait is over, the timer must not put up a notice that
    // nobody closes; gone later, the notice must go too.
    return () => {
      clearTimeout(timer)
      closeSnackbar(key)
    }
  }, [enqueueSnackbar, closeSnackbar])
  // a chosen sign-out leaves nothing behind
  const question = useTranslate({ id: 'unsaved_changes_label' })
  // Other ways off the screen, such as the links in the rows, pass this guard without a question,
  // and so does a missing `next`.
  return <RouteLeavingGuard when={(next) => next?.pathname === routes.logout} message={question} />
}
