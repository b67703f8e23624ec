import { Button } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import { useFetchMore } from './useFetchMore'

/** Stands above the oldest comment of a level, where there are older ones. */
export function LoadPreviousComments({ commentId }: { commentId: number }) {
  const { row, fetchMore, loading } = useFetchMore<HTMLButtonElement>(commentId)
  return (
    <Button
      ref={row}
      tertiary
      width="fit-content"
      text={<Translate id="load_previous_comments" defaultText="Load previous comments" />}
      loading={loading}
      onClick={fetchMore}
      style={{ margin: '0 auto' }}
    />
  )
}
