import { faChevronDown } from '@fortawesome/free-solid-svg-icons/faChevronDown'
import { Icon } from 'kits/icons/iconIndex'
import { T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

/** What the bar of a closed footer holds. */
export const Show = ({ label }: { label?: ReactNode }) => (
  <>
    {label && <T6>{label}</T6>}
    <Icon icon={faChevronDown} size={1.25} />
  </>
)
