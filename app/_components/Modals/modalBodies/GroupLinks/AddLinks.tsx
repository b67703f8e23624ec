import { Button } from 'kits/buttons/buttonIndex'
import { useEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction, useSavedToast } from 'kits/toasts/toastIndex'
import { type ComponentProps, type ReactNode, useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { fetchPicker } from '~/_components/AutoComplete/AutoComplete'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { useEmptyPicker } from '~/_components/Group/useEmptyPicker'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'

interface AddLinksProps
  extends Pick<ComponentProps<typeof AsyncSearchAutoComplete>, 'type' | 'typeSpecificFilters' | 'suppressionList'> {
  chosen: SearchEntity[]
  onChosenChange: (chosen: SearchEntity[]) => void
  /** Links what is chosen. */
  onLink: () => Promise<unknown>
  /** Phrases for the buttons; the first names the picker, too. */
  addId: string
  linkId: string
  /** The dialog only shows what there is. */
  isReadOnly?: boolean
  /** Stands above the picker. */
  children?: ReactNode
}

/** The buttons lock what stands beside them, while they work: not the list above. */
const End = styled('div')({ display: 'contents' })

/** The lower end of a dialog about a group: the way out, and on demand a picker of what is linked next. */
export function AddLinks({
  chosen,
  onChosenChange,
  onLink,
  addId,
  linkId,
  isReadOnly,
  children,
  ...picker
}: AddLinksProps) {
  const [isAdding, setAdding] = useState(false)
  useFetchWhenIdle({ fetchCode: isReadOnly ? undefined : fetchPicker }) // it is typed into as soon as it is asked for
  const { key, button, passFocus } = useEmptyPicker()
  const { run, running, error } = useAction({ failure: 'here' })
  const { tellSaved } = useSavedToast()
  const { leaveModal } = useEnclosingModal()!
  const link = async () => {
    await onLink()
    tellSaved(<Translate id="group_changes_message" />)
    onChosenChange([])
    passFocus()
  }
  return (
    <End>
      <UnsavedWorkGuard when={() => chosen.length > 0 && !running} />
      <HorizontalLine styles={{ margin: 0 }} />
      {isAdding && (
        // not left to the buttons' lock, which would keep the focus from the next picker
        <div inert={running}>
          {children}
          <AsyncSearchAutoComplete
            {...picker}
            key={key}
            multiple
            autoFocus
            label={<Translate id={addId} />}
            value={chosen}
            onStateChange={onChosenChange}
          />
        </div>
      )}
      <ModalButtons error={error} style={{ justifyContent: 'space-between' }}>
        <Button tertiary width="fit-content" text={<Translate id="close" />} onClick={leaveModal} />
        {!isAdding && !isReadOnly && (
          <Button width="fit-content" text={<Translate id={addId} />} onClick={() => setAdding(true)} />
        )}
        {chosen.length > 0 && (
          <Button
            ref={button}
            width="fit-content"
            text={<Translate id={linkId} />}
            loading={running}
            onClick={() => run(link)}
          />
        )}
      </ModalButtons>
    </End>
  )
}
