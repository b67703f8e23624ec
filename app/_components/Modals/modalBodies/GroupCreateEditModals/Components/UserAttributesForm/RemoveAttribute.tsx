/*
 * Draws the button that takes one rule out of the group being edited, picked by its id from the
 * rules in the dialog's shared form state.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { useGroupModalContext } from '~/_components/Modals/modalBodies/GroupCreateEditModals/Context/GroupModalContextProvider'
import type { GroupRule } from '~/_components/Modals/modalBodies/GroupCreateEditModals/types'
import { Translate } from '~/_translate/Translate'
import { getRemoveAttributeState } from './Helpers/getAttributeState'

/** A group by rules keeps one: without any it would lose all its members. */
export function RemoveAttribute({ id }: Pick<GroupRule, 'id'>) {
  const { state, setState } = useGroupModalContext()
  if (state.userAttributes.length < 2) return null
  // The new list is worked out from the rules the form hands in at the click, not from those of
  // this render.
  const remove = () =>
    setState(({ userAttributes: prevState }) => ({ userAttributes: getRemoveAttributeState({ prevState, id }) }))
  return <Button tertiary width="fit-content" text={<Translate id="remove" />} onClick={remove} />
}
