import { Button } from 'kits/buttons/Button'
import { useZoomContext } from '../ZoomContext'

/** What the member does in the call. */
export const ZoomFooter = () => <Button type="button" text="End" secondary onClick={useZoomContext().end} />
