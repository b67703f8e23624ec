/*
 * Lists the posts that have to be completed first as a column of buttons, each with its state.
 * Pressing one goes to the page of that prerequisite and closes the dialog. The entries come in as
 * properties and are only read here, so their order and their state are those of the caller. An
 * empty list leaves just the button that closes.
 */
import { faListCheck } from '@fortawesome/free-solid-svg-icons/faListCheck'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Icon } from 'kits/icons/iconIndex'
import { useHistory } from 'kits/router/AppRouter'
import { Column, styled, T6, T7, useTheme } from 'kits/settings-theme/themeIndex'
import { generatePath } from 'react-router'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { routes } from '~/navigation/routes'

export interface PrerequisiteEntry {
  prereq_id?: number | string | null
  /**
   * Both the text of the row and the part of the path that leads to it, so it can't be left out:
   * generatePath throws when a parameter is missing.
   */
  alt_post_id: string
  /**
   * Null and undefined count as incomplete, just as false does.
   */
  completed?: boolean | null
}

/**
 * A real button, so the keyboard reaches it and a screen reader announces it. Long ids without
 * blanks may break anywhere rather than widen the dialog. The hover colour is limited to devices
 * that can hover, as it would otherwise stick to a row after a tap on a touch screen.
 */
const Row = styled('button')(({ theme: { color } }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minHeight: '3rem',
  padding: '0.5rem',
  border: `1px solid ${color.neutral[200]}`,
  borderRadius: 6,
  background: 'none',
  color: 'inherit',
  textAlign: 'left',
  overflowWrap: 'anywhere',
  cursor: 'pointer',
  transition: 'background-color 150ms',
  '@media (hover: hover)': { '&:hover': { background: color.neutral[100] } },
}))

/**
 * Of the dialog's properties a row needs only the one that closes it after the way has been taken.
 */
interface PrerequisiteProps extends Pick<ModalBodyProps, 'closeModal'> {
  prerequisite: PrerequisiteEntry
}
function Prerequisite({ prerequisite: { alt_post_id, completed }, closeModal }: PrerequisiteProps) {
  const history = useHistory()
  const { color } = useTheme()
  const open = () => {
    // The id is put into the route's altPostId, and the page changes beneath the dialog, which
    // therefore has to be closed separately.
    history.push(generatePath(routes.prerequisites, { altPostId: alt_post_id }))
    closeModal()
  }
  return (
    <Row type="button" onClick={open}>
      <Icon icon={faListCheck} color={color.primary} />
      <span>
        <T6 as="span" style={{ display: 'block' }}>
          {alt_post_id}
        </T6>
        <T7 as="span" style={{ color: color.neutral[500] }}>
          {completed ? (
            <Translate id="completed" defaultText="Completed" />
          ) : (
            <Translate id="incomplete" defaultText="Incomplete" />
          )}
        </T7>
      </span>
    </Row>
  )
}

interface PrerequisitesModalBodyProps extends ModalBodyProps {
  prerequisites: PrerequisiteEntry[]
}

/** What has to be completed before a post, with the way to each. */
export default function PrerequisitesModalBody({ prerequisites, closeModal }: PrerequisitesModalBodyProps) {
  return (
    <Column>
      {prerequisites.map((prerequisite) => (
        <Prerequisite key={prerequisite.prereq_id} prerequisite={prerequisite} closeModal={closeModal} />
      ))}
      <ModalButtons style={{ marginTop: '0.5rem' }}>
        <Button tertiary width="fit-content" text={<Translate id="close" defaultText="Close" />} onClick={closeModal} />
      </ModalButtons>
    </Column>
  )
}
