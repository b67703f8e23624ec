import { faRotate } from '@fortawesome/free-solid-svg-icons/faRotate'
import { Button } from 'kits/buttons/buttonIndex'
import { Icon } from 'kits/icons/iconIndex'
import { useTranslate } from '~/_translate/useTranslate'

interface RefreshButtonProps {
  /** What a paged query tells of itself. Its list tells of failures. */
  refetch: () => Promise<unknown>
  loadingRefetch: boolean
}

/** Reads a list anew. Its icon turns as long as that lasts, whoever has asked for it. */
export function RefreshButton({ refetch, loadingRefetch }: RefreshButtonProps) {
  const label = useTranslate({ id: 'refresh' })
  return (
    <Button
      type="button"
      tertiary
      withBorder
      center
      width="2.5rem"
      style={{ padding: 0 }}
      title={label}
      aria-label={label}
      rightIconComponent={<Icon icon={faRotate} size={1.5} spin={loadingRefetch} />}
      onClick={() => void refetch().catch(() => {})}
    />
  )
}
