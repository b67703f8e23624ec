import dayjs from 'dayjs'
import { upperFirst } from 'es-toolkit/string'
import { T6, TextBody } from 'kits/settings-theme/themeIndex'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { PrettiedJsonContainer } from '~/_components/PrettiedJsonContainer/PrettiedJsonContainer'

const keysToIgnore = ['__typename', 'id']

/** Ten digits are seconds. */
const formatValue = (value: unknown) =>
  /^\d{10}$/.test(String(value)) ? dayjs.unix(Number(value)).format('MM/DD/YYYY, h:mm:ss A') : String(value)

/** All that a row of a table holds, line by line. */
export default function ExpandedGridRowModalBoday({ rowData }: { rowData: Record<string, unknown> }) {
  return (
    <BodyColumn>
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
