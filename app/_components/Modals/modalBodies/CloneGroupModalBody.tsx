/*
 * Offers a form for copying a group under a new name, with a checkbox for each part that can be
 * copied. The kind of group decides which parts there are. `check` keeps the box for everything in
 * step with the others, and `submit` hands the name and all flags to cloneGroup, then tells the
 * caller.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Checkbox, FieldGroup, Input } from 'kits/form-controls/formControlsIndex'
import { Column, styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { type SubmitEvent, useState } from 'react'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useCloneGroup } from '~/graphql/hooks/groups/groupsHooksIndex'
import { enumeration } from '~/types/enumeration'

/** What the copy takes over. */
const CloneDetailsKey = enumeration('all', 'settings', 'rooms', 'members')
type CloneDetailsKey = keyof typeof CloneDetailsKey

const DEFAULT_STATE: Record<CloneDetailsKey, boolean> = { all: false, settings: false, rooms: false, members: false }

const Options = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', paddingTop: '0.25rem' })

interface CloneGroupModalBodyProps extends ModalBodyProps {
  groupId: number
  name?: string | null
  /** A `UserAttributeSource`. */
  type?: string | null
  /** Runs when the copy is there. */
  onConfirm?: () => void
}

/** Copies a group: its rooms, and its members or the rules that choose them. */
export default function CloneGroupModalBody({ groupId, name, type, onConfirm, closeModal }: CloneGroupModalBodyProps) {
  // A group called Staff starts as `Staff [CLONE]`.
  const [newName, setNewName] = useState(`${name ?? ''} [CLONE]`)
  const [details, setDetails] = useState(DEFAULT_STATE)
  const { cloneGroup } = useCloneGroup()
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })

  // Members can be copied for a local group only; other groups offer their settings instead. A
  // part that isn't offered keeps its initial false.
  const parts: CloneDetailsKey[] = type === 'local' ? ['rooms', 'members'] : ['settings', 'rooms']
  const check = (key: CloneDetailsKey, isOn: boolean) =>
    setDetails((before) => {
      // Ticking `all` sets the offered parts, any other key just itself. The value of `all` is
      // then worked out from the parts: in a local group, rooms and members ticked one after the
      // other turn it on, and unticking members turns it off while rooms stays on.
      const chosen = { ...before, ...Object.fromEntries((key === 'all' ? parts : [key]).map((part) => [part, isOn])) }
      return { ...chosen, all: parts.every((part) => chosen[part]) }
    })
  // Needs a name that isn't blank and at least one ticked part.
  const isComplete = !!newName.trim() && Object.values(details).includes(true)

  const submit = (event: SubmitEvent) => {
    event.preventDefault()
    // The button is hidden while the form is incomplete, but Enter in its one text field can still
    // submit it.
    if (!isComplete) return
    run(async () => {
      await cloneGroup({ groupId, type, name: newName, cloneDetails: details })
      // Reached only after the copy has succeeded; a rejection goes to `run` and leaves the caller
      // uninformed.
      onConfirm?.()
    })
  }
  return (
    <Column as="form" gap={1} onSubmit={submit}>
      <Input
        autoFocus
        label={<Translate id="name" />}
        value={newName}
        onChange={({ target }) => setNewName(target.value)}
      />
      <FieldGroup label={<Translate id="details" />} noBorder>
        <Options>
          {(['all', ...parts] as const).map((key) => (
            <Checkbox
              key={key}
              inlineLabel
              label={<Translate id={key} />}
              checked={details[key]}
              onChange={(_, isOn) => check(key, isOn)}
            />
          ))}
        </Options>
      </FieldGroup>
      <ModalButtons error={error}>
        {isComplete && <Button width="fit-content" text={<Translate id="confirm" />} loading={running} />}
      </ModalButtons>
    </Column>
  )
}
