import { faClone } from '@fortawesome/free-solid-svg-icons/faClone'
import { faFolder } from '@fortawesome/free-solid-svg-icons/faFolder'
import { faGear } from '@fortawesome/free-solid-svg-icons/faGear'
import { faPenToSquare } from '@fortawesome/free-solid-svg-icons/faPenToSquare'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { useModalAction } from 'kits/editor/modals/modalIndex'
import { HeldBack } from 'kits/react-tools/HeldBack'
import { useHistory } from 'kits/router/AppRouter'
import { useRef } from 'react'
import { generatePath } from 'react-router'
import { ActionWizard, type WizardStep } from '~/_components/ActionWizard'
import { Details } from '~/_components/Room/Components'
import { areFoldersNamed } from '~/_components/Room/Form/RoomFormState'
import type { RoomDetails } from '~/graphql/hooks/rooms/query/useRoom'
import { routes } from '~/navigation/routes'
import { LeavingQuestion } from './LeavingQuestion'
import { Folders } from './steps/Folders'
import { Invite } from './steps/Invite'
import { Settings } from './steps/Settings'
import { StepColumn } from './steps/StepColumn'
import { Templates } from './steps/Templates'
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
  const room = useNewRoom({ roomData })
  const { state, dispatch } = room
  const makeRoom = useMakeRoom()
  const history = useHistory()
  const hasLeft = useRef(false)
  const leave = () => {
    hasLeft.current = true
    onClose()
  }
  const { run, running, error } = useModalAction(leave)
  const isSaving = !!running

  const save = async () => {
    const roomId = await makeRoom(room.readToSave(), {
      selectedTemplate: room.selectedTemplate,
      createdFromCategory: fromCategory,
    })
    if (hasLeft.current) return // and stays elsewhere
    leave()
    history.push(generatePath(routes.room, { roomId: `${roomId}` }))
  }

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
      isComplete: areFoldersNamed(state),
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
  return (
    <HeldBack value={room.heldBack}>
      <LeavingQuestion isUnsaved={() => !hasLeft.current && room.isUnsaved()} onLeave={leave} />
      <ActionWizard
        orderedSteps={steps}
        currentStep={currentStep}
        onCancel={leave}
        onSave={() => run('save', save)}
        saveLoading={isSaving}
        error={error}
      />
    </HeldBack>
  )
}
