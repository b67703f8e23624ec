import { faRotate } from '@fortawesome/free-solid-svg-icons/faRotate'
import { Icon } from 'kits/icons/iconIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { IconButton } from './IconButton'

interface RefreshButtonProps {
  /** What a paged query tells of itself. Its list tells of failures. */
  refetch: () => Promise<unknown>
  loadingRefetch: boolean
}

/** Reads a list anew. Its icon turns as long as that lasts, whoever has asked for it. */
export function RefreshButton({ refetch, loadingRefetch }: RefreshButtonProps) {
  const label = useTranslate({ id: 'refresh', defaultText: 'Refresh' })
  return (
    <IconButton
      tertiary
      withBorder
      style={{ padding: 0 }}
      label={label}
      rightIconComponent={<Icon icon={faRotate} size={1.5} spin={loadingRefetch} />}
      onClick={() => void refetch().catch(() => {})}
    />
  )
}
