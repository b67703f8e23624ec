import { faPrint } from '@fortawesome/free-solid-svg-icons/faPrint'
import { Button } from 'kits/buttons/buttonIndex'
import type { RefObject } from 'react'
import { Translate } from '~/_translate/Translate'
import { usePostPrinter } from './usePostPrinter'

interface PostPrinterContentProps {
  printableContentRef: RefObject<HTMLElement | null>
  label?: string
}

export default function PostPrinterContent({ printableContentRef, label }: PostPrinterContentProps) {
  const { onPrint, loading } = usePostPrinter({ printableContentRef })
  return (
    <Button
      tertiary
      withBorder
      width="fit-content"
      leftIcon={faPrint}
      text={label || <Translate id="print_tour_sheet" />}
      loading={loading}
      onClick={onPrint}
    />
  )
}
