/*
 * Draws a button for one field and listens for right clicks on the card around it, which another
 * component draws and which is found by its id in the document. Both ways set the same state:
 * where the menu is anchored, and, while that is undefined, that there is no menu. The menu's
 * entry opens a modal that gets the id of the field.
 */
import { faEllipsisVertical } from '@fortawesome/free-solid-svg-icons/faEllipsisVertical'
import { Icon } from 'kits/icons/iconIndex'
import { useEffect, useRef, useState } from 'react'
import { ActionMenu, type ActionMenuProps } from '~/_components/Menus/ActionMenu'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { BuilderField } from '../FormBuilderContext'

/** Where texts are written the browser's own menu has more to offer. */
const isText = (target: EventTarget | null) =>
  target instanceof Element && !!target.closest('input:not([type=checkbox], [type=radio]), textarea, [contenteditable]')

/** Offers to make a template of a stored field: by a right click on its card, and by a button. */
export function CreateFieldTemplate({ field: { id, name } }: { field: Pick<BuilderField, 'name'> & { id: number } }) {
  const { openModal } = useModal()
  const [place, setPlace] = useState<Pick<ActionMenuProps, 'anchorEl' | 'anchorReference' | 'anchorPosition'>>()
  const button = useRef<HTMLElement>(null)
  useEffect(() => {
    // Effects run once the elements are in the document, so the card that is drawn along with this
    // button can be found.
    const card = document.getElementById(`field-${id}`)
    const openAtPointer = (event: MouseEvent) => {
      // The listener sits on the card, which stays visible when the button is hidden, so it has to
      // look for itself whether the offer holds. Returning before `preventDefault` leaves the
      // browser its own menu.
      if (isText(event.target) || button.current!.closest('[hidden]')) return
      event.preventDefault()
      // A click has no element to hang the menu on, so the pointer's place in the viewport is
      // used.
      setPlace({ anchorReference: 'anchorPosition', anchorPosition: { top: event.clientY, left: event.clientX } })
    }
    card?.addEventListener('contextmenu', openAtPointer)
    return () => card?.removeEventListener('contextmenu', openAtPointer)
  }, [id])

  const makeTemplate = () =>
    openModal(
      ModalTypes.createFormFieldTemplate,
      { title: <Translate id="create_field_template_question" defaultText="Create form field template ?" /> },
      { formFieldId: id },
    )
  return (
    <>
      <Icon
        ref={button}
        icon={faEllipsisVertical}
        label={useTranslate({ id: 'more_actions_for', defaultText: 'More for %{name}', extraProps: { name } })}
        aria-haspopup="menu"
        aria-expanded={!!place}
        onClick={({ currentTarget }) => setPlace({ anchorEl: currentTarget })}
      />
      {place && (
        <ActionMenu
          open
          {...place}
          items={[
            {
              id: 'template',
              label: <Translate id="make_field_template" defaultText="Make form field into a template" />,
              onClick: makeTemplate,
            },
          ]}
          onClose={() => setPlace(undefined)}
        />
      )}
    </>
  )
}
