import { Skeleton } from 'kits/loaders/Skeleton'
import { Card } from '~/_components/FormElements/Card'
import { FieldsPlace } from '~/_components/Post/FieldsPlace'
import { Translate } from '~/_translate/Translate'

/** Stands where the previewed fields will appear. */
export const FormPreviewPlace = () => (
  <Card>
    <Skeleton text={<Translate id="loading_form" />}>
      <FieldsPlace />
    </Skeleton>
  </Card>
)
