/*
 * Draws the icon of a status, or nothing for a status that has none.
 */
import { Icon } from 'kits/icons/iconIndex'
import { getStatusIcon } from './PostItemStatus'

export function StatusIcon({ status }: { status?: string | null }) {
  const icon = getStatusIcon(status)
  return icon && <Icon icon={icon} />
}
