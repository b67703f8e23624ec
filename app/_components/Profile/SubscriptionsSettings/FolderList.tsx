/*
 * Lists the folders of one room, each with a switch that begins or ends the member's subscription
 * to it. A press picks one of two mutations by the folder's present state, and a toast tells the
 * outcome. The switch holds no state of its own: it moves when the folder passed in has changed,
 * so a refused change leaves it where it was.
 */
import { faFolder } from '@fortawesome/free-solid-svg-icons/faFolder'
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useSubscriptionToast } from '~/_components/Buttons'
import {
  type Subscriptions,
  useAddSubscription,
  useRemoveSubscription,
} from '~/graphql/hooks/subscriptions/subscriptionsHooksIndex'

/**
 * Derived from the query's own result, where a room's folders may be absent.
 */
type Folder = NonNullable<Subscriptions['rooms'][number]['folders']>[number]

const List = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.25rem',
  padding: '0 0.5rem 0.5rem',
  '& .form-control-root:focus-within': { outlineOffset: -2 }, // the card would cut off a ring outside
})
const Line = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  // only where the answer takes long
  '&[aria-busy=true]': { opacity: 0.7, transition: 'opacity 150ms 400ms' },
})
const Tile = styled(Icon)(({ theme: { color } }) => ({
  borderRadius: 6,
  background: color.neutral[50],
  color: color.neutral[600],
}))

interface PlaceOfFolders {
  /**
   * Whose subscriptions are changed, which need not be the reader's own.
   */
  userId: number
  roomId: number
}

function FolderItem({ userId, roomId, folder }: PlaceOfFolders & { folder: Folder }) {
  const { id, subscribed } = folder
  const name = folder.name ?? ''
  const options = { userId, roomId, type: 'folders' } as const
  const { subscribe } = useAddSubscription(options)
  const { unsubscribe } = useRemoveSubscription(options)
  const tellSubscription = useSubscriptionToast()
  const { run, running } = useAction({ failure: 'toast' })
  const change = () =>
    run(async () => {
      // Both mutations take the folder's id, but under different names. The result has to be
      // awaited for the row to stay busy until the answer is there.
      const { data } = await (subscribed ? unsubscribe({ subscriptionId: id }) : subscribe({ subscription: id }))
      // Told only if data came back. The state is the one from before the press, so ending a
      // followed folder announces the opposite, false.
      if (data) tellSubscription({ name, subscribed: !subscribed })
    })
  return (
    <Line aria-busy={running}>
      <Tile icon={faFolder} />
      <Checkbox
        variant="switch"
        label={name}
        inlineLabel
        checked={!!subscribed}
        onChange={change}
        tertiary
        noBorder
        fullWidth
      />
    </Line>
  )
}

/** The folders of a room, each of which can be followed by itself. */
export const FolderList = ({ folders, ...place }: PlaceOfFolders & { folders: readonly Folder[] }) => (
  <List>
    {folders.map((folder) => (
      <FolderItem key={folder.id} {...place} folder={folder} />
    ))}
  </List>
)
