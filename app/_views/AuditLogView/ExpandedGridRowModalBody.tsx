/*
 * Lists the fields of any table row in a dialog: objects as formatted JSON, everything else as
 * text. A value of exactly ten digits, number or string, is read as seconds since 1970 and shown
 * as a local date and time.
 */
import dayjs from 'dayjs'
import { upperFirst } from 'es-toolkit/string'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { T6, TextBody } from 'kits/settings-theme/themeIndex'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { BodyHeading } from '~/_components/Modals/BodyHeading'
import { PrettiedJsonContainer } from '~/_components/PrettiedJsonContainer/PrettiedJsonContainer'
import { Translate } from '~/_translate/Translate'

/**
 * GraphQL's type name and the row's own key tell a reader nothing about the change.
 */
const keysToIgnore = ['__typename', 'id']

/** Ten digits are seconds. */
const formatValue = (value: unknown) =>
  /^\d{10}$/.test(String(value)) ? dayjs.unix(Number(value)).format('MM/DD/YYYY, h:mm:ss A') : String(value)

interface ExpandedGridRowProps extends ModalBodyProps {
  rowData: Record<string, unknown>
}

/** All that a row of a table holds, line by line. */
export default function ExpandedGridRowModalBoday({ rowData, titleId }: ExpandedGridRowProps) {
  // To `typeof`, `null` is an object too, so it goes to the JSON container, as the word 'null'.
  return (
    <BodyColumn>
      <BodyHeading as="h2" id={titleId}>
        <Translate id="details" />
      </BodyHeading>
      {Object.entries(rowData)
        .filter(([key]) => !keysToIgnore.includes(key))
        .map(([key, value]) => (
          <div key={key}>
            <T6>{upperFirst(key)}: </T6>
            {typeof value === 'object' ? (
              <PrettiedJsonContainer value={value ?? 'null'} inheritTextColor={false} />
            ) : (
              <TextBody as="span">{formatValue(value)}</TextBody>
            )}
          </div>
        ))}
    </BodyColumn>
  )
}
