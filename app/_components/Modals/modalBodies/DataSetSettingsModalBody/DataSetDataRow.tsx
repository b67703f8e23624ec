/*
 * Shows one found value with its options and lets it be removed. The search result gives only the
 * label and the id; the details are read with that id. Removing needs the details, and once it is
 * done the row closes the same way as by its close icon.
 */
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import type { ReactNode } from 'react'
import { isGone } from '~/_components/ReadFailure/isGone'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useDataSetData, useRemoveDataSetValue } from '~/graphql/hooks/forms/formsHooksIndex'
import { idOfFound } from '~/graphql/hooks/forms/mutations/findDataSetValue'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { readValueOptions } from './readValueOptions'

const Row = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'flex-start',
  gap: '0.5rem',
  padding: '0.5rem 0 0.5rem 0.75rem',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
}))
/**
 * Without the minimum width of 0, a flex item won't get narrower than its content, and a long
 * value could push the icons out of the row.
 */
const Facts = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', flex: 1, minWidth: 0 })
/**
 * Long words may break anywhere, and the second column may shrink to nothing, so values wrap
 * inside the grid.
 */
const Pairs = styled('dl')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(4rem, max-content) minmax(0, 1fr)',
  gap: '0.25rem 1rem',
  margin: 0,
  overflowWrap: 'anywhere',
  '& > dt': { color: theme.color.neutral[500] },
  '& > dd': { margin: 0 },
}))

/**
 * The name may be a translated element or the plain name of an option.
 */
interface PairProps {
  name: ReactNode
  /**
   * Null or undefined leaves the description empty, but its term still shows.
   */
  value?: string | null
}
/**
 * A fragment keeps dt and dd direct children of the list: the grid's columns and the child
 * selectors in Pairs depend on it.
 */
const Pair = ({ name, value }: PairProps) => (
  <>
    <T6 as="dt">{name}</T6>
    <T6 as="dd">{value}</T6>
  </>
)

interface DataSetDataRowProps {
  /** A found value. */
  dataSetData: SearchEntity
  /**
   * Needed for removing only; the details are read by the value's own id.
   */
  dataSetId: number
  /**
   * Called by the close icon and also after a removal, so it has to take the row away in both
   * cases.
   */
  onCancel: () => void
}

/** One value of a data set, to be looked at or removed. */
export function DataSetDataRow({ dataSetData, dataSetId, onCancel }: DataSetDataRowProps) {
  const { data, loading, error, refetch } = useDataSetData({ dataSetDataId: idOfFound(dataSetData) })
  const { removeDataSetValue } = useRemoveDataSetValue({ dataSetId, onRemoved: onCancel })
  const { run } = useAction({ failure: 'toast' })
  // Read as strings on every render: the remove icon shows only with data, and a hook can't be
  // called under a condition.
  const [remove, close] = [useTranslate({ id: 'remove' }), useTranslate({ id: 'close' })]
  // Runs before the details have arrived, too, and then gets undefined.
  const options = readValueOptions(data?.options)

  // Data comes first, so details once read stay visible while they are loading again or after a
  // later error. With neither data nor loading, the read has failed, or it ended without an error
  // and without a value, which counts as gone. The close icon is there in all cases.
  return (
    <Row role="group" aria-label={dataSetData.label ?? undefined}>
      <Facts>
        {data ? (
          <>
            <Pairs>
              <Pair name={<Translate id="value" defaultText="Value" />} value={data.value} />
              <Pair name={<Translate id="name" defaultText="Name" />} value={data.name} />
            </Pairs>
            {options.length > 0 && (
              <FieldGroup label={<Translate id="options" defaultText="Options" />}>
                <Pairs>
                  {options.map((option, place) => (
                    // biome-ignore lint/suspicious/noArrayIndexKey: names may come twice, and nothing moves
                    <Pair key={place} {...option} />
                  ))}
                </Pairs>
              </FieldGroup>
            )}
          </>
        ) : loading ? (
          <ContentLoader width="100%" height="2.5rem" />
        ) : (
          <ReadFailure error={error ?? isGone} onRetry={refetch} />
        )}
      </Facts>
      <div>
        {data && <Icon icon={faTrash} label={remove} onClick={() => run(() => removeDataSetValue(data))} />}
        <Icon icon={faXmark} label={close} onClick={onCancel} />
      </div>
    </Row>
  )
}
