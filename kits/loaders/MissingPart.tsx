import { Button } from 'kits/buttons/Button'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { ErrorPage } from 'kits/settings-theme/errors/ErrorPage'
import { notLoaded, reload, useFailureText } from 'kits/settings-theme/failureText'
import type { ReactNode } from 'react'

interface MissingPartProps {
  onReload: () => void
  /** Another way to go on. Not the `children`: these would be those of the part. */
  wayOut?: ReactNode
}

/** Stands in the place of a part whose code doesn't come. */
export const MissingPart = ({ onReload, wayOut }: MissingPartProps) => (
  <ErrorPage>
    <ErrorMessageBox error={notLoaded} />
    <Button text={useFailureText()(reload)} tertiary center onClick={onReload} />
    {wayOut}
  </ErrorPage>
)
