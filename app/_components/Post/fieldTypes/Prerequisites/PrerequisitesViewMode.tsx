/*
 * Warns a reader about open prerequisites with a button, which opens a modal that gets the whole
 * list, completed ones included.
 */
import { faListCheck } from '@fortawesome/free-solid-svg-icons/faListCheck'
import { Button } from 'kits/buttons/Button'
import { useOwnedModal } from '~/_components/Modals/ModalOwner'
import { ModalTypes } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import type { FieldComponentProps } from '../FieldComponentProps'
import type { SavedPrerequisite } from './prerequisiteForm'

export function PrerequisitesViewMode({
  savedValue,
}: Pick<FieldComponentProps<string, SavedPrerequisite[]>, 'savedValue'>) {
  const { openModal } = useOwnedModal()
  const prerequisites = savedValue ?? []
  // Only an explicit `false` counts as open: entries whose `completed` is null or absent don't
  // bring up the button, and neither does an empty list.
  if (!prerequisites.some(({ completed }) => completed === false)) return null
  const title = <Translate id="prerequisites" defaultText="Prerequisites" />
  return (
    <Button
      tertiary
      withBorder
      rightIcon={faListCheck}
      text={<Translate id="prerequisites_not_fulfilled" defaultText="Prerequisites not fulfilled" />}
      onClick={() => openModal(ModalTypes.prerequisites, { title, width: '21.875rem' }, { prerequisites })}
    />
  )
}
