import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { downloadAsMember } from '~/_helpers/downloadAsMember'
import type { PhraseError } from '~/_translate/PhraseError'

interface MemberDownloadProps {
  icon: IconDefinition
  label: string
  /** On the tenant's main domain, without keys. */
  path: string
  fileName: string
  /** What is said when there is nothing to be had. */
  failure: PhraseError
}

/** Saves what the tenant puts together for its members only, which may take a while. */
export function MemberDownload({ icon, label, path, fileName, failure }: MemberDownloadProps) {
  const [isLoading, setIsLoading] = useState(false)
  const { enqueueError } = useErrorSnackbar()
  const download = async () => {
    setIsLoading(true)
    await downloadAsMember(path, fileName).catch(() => enqueueError(failure))
    setIsLoading(false)
  }
  return (
    <Icon
      icon={isLoading ? faCircleNotch : icon}
      spin={isLoading}
      label={label}
      aria-busy={isLoading}
      onClick={isLoading ? () => {} : download}
    />
  )
}
