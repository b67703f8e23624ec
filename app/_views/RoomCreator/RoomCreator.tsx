/*
 * Draws the wizard in which a member puts a new room together, and makes the room at its end. The
 * steps share one form from useNewRoom: they show its state and change it through dispatch or the
 * functions beside it. A save runs the callback given to useNewRoom, which awaits makeRoom and
 * keeps the new id in a ref; onSaved then closes the dialog and goes to the room's route.
 * Cancelling, saving and a route change all end in the same leave function, whose flag tells later
 * callbacks that the dialog is done with.
 */
import { faClone } from '@fortawesome/free-solid-svg-icons/faClone'
import { faFolder } from '@fortawesome/free-solid-svg-icons/faFolder'
import { faGear } from '@fortawesome/free-solid-svg-icons/faGear'
import { faPenToSquare } from '@fortawesome/free-solid-svg-icons/faPenToSquare'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { useHistory } from 'kits/router/AppRouter'
import { useRef } from 'react'
import { generatePath, type Location } from 'react-router'
import { ActionWizard, WizardFrame, type WizardStep } from '~/_components/ActionWizard'
import { SaveFailure } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { useSaveRecord } from '~/_components/RecordForm/useSaveRecord'
import { Details } from '~/_components/Room/Components'
import type { RoomDetails } from '~/graphql/hooks/rooms/query/useRoom'
import { routes } from '~/navigation/routes'
import { Folders } from './steps/Folders'
import { Invite } from './steps/Invite'
import { Settings } from './steps/Settings'
import { StepColumn } from './steps/StepColumn'
import { Templates } from './steps/Templates'
import { useLeaveWithRoute } from './useLeaveWithRoute'
import { useMakeRoom } from './useMakeRoom'
import { useNewRoom } from './useNewRoom'

export interface RoomCreatorProps {
  onClose: () => void
  /** The id of the menu's category that the room is to be listed in. */
  fromCategory?: string
  /** The room to start from, in place of a template. */
  roomData?: Partial<RoomDetails>
  /** The index of the step to start with. */
  currentStep?: number
}

/** Leads a member through all that a new room needs. */
export function RoomCreator({ onClose, fromCategory = '', roomData, currentStep }: RoomCreatorProps) {
  const history = useHistory()
  // A ref and not state, because its readers need the value of the moment: within onSaved, leave
  // sets it and history.push follows at once, before a new render could pass on a changed state.
  const hasLeft = useRef(false)
  const leave = () => {
    hasLeft.current = true
    onClose()
  }
  const tellRoute = useLeaveWithRoute(leave)
  const makeRoom = useMakeRoom(fromCategory)
  // Carries the id from save to onSaved. It holds 0 until makeRoom resolves, and a makeRoom that
  // throws leaves it as it was.
  const roomId = useRef(0)
  const room = useNewRoom({
    roomData,
    async save(values) {
      roomId.current = await makeRoom(values)
      return true
    },
  })
  const { form, state, dispatch } = room

  const { save, isSaving } = useSaveRecord({
    form,
    onSaved() {
      if (hasLeft.current) return // who has left stays elsewhere
      // Comes before the push, so that isLeaving already answers false if it is asked about this
      // change of route.
      leave()
      history.push(generatePath(routes.room, { roomId: `${roomId.current}` }))
    },
  })

  // A copy has its first step complete without a template. A name of blanks alone trims to '' and
  // leaves Details incomplete, while a room without folders passes, as every() is true for an
  // empty list.
  const steps: WizardStep[] = [
    {
      id: 'templates',
      title: 'Templates',
      icon: faClone,
      isComplete: !!roomData || !!room.selectedTemplate.name,
      component: <Templates chosen={room.selectedTemplate.name} onChoose={room.chooseTemplate} />,
    },
    {
      id: 'details',
      title: 'Details',
      icon: faPenToSquare,
      isComplete: !!state.name.trim(),
      component: (
        <StepColumn>
          <Details fullWidth context={{ state, dispatch }} />
        </StepColumn>
      ),
    },
    {
      id: 'folders',
      title: 'Folders',
      icon: faFolder,
      isComplete: state.folders.every(({ name }) => !!name?.trim()),
      component: <Folders room={room} />,
    },
    { id: 'settings', title: 'Settings', icon: faGear, isComplete: true, component: <Settings room={room} /> },
    {
      id: 'invite',
      title: 'Invite',
      icon: faPlus,
      isComplete: true,
      component: <Invite {...{ state, dispatch, isSaving }} />,
    },
  ]
  // Notes the target before it answers, since the listener in useLeaveWithRoute compares paths
  // with it. Without a next location the noted path is undefined, which no route matches.
  const isLeaving = (next?: Location) => {
    tellRoute(next)
    return !hasLeft.current
  }
  return (
    <WizardFrame>
      <RecordFields form={form} isLeaving={isLeaving} outlivesSave>
        <ActionWizard
          orderedSteps={steps}
          currentStep={currentStep}
          onCancel={leave}
          onSave={() => void save()}
          saveLoading={isSaving}
        >
          <SaveFailure form={form} />
        </ActionWizard>
      </RecordFields>
    </WizardFrame>
  )
}
