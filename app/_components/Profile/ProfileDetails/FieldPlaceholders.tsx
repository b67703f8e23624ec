import { ContentLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { Column, styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { isFieldShown } from './CustomFieldUserProfileAttribute'

/** As high as a value of one line with its label. */
const Row = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'center',
  gap: '0.375rem',
  height: '2.75rem',
  marginInlineStart: '2.5rem',
})

/** Keeps the room of what a member has filled in until the form is there: nothing below it jumps. */
export const FieldPlaceholders = ({ customFormFields }: Pick<MemberProfile, 'customFormFields'>) => (
  <Skeleton text={<Translate id="loading_profile" defaultText="Loading profile" />}>
    <Column gap={1}>
      {Object.entries(Object(customFormFields) as Record<string, { value: unknown } | null>)
        .filter(([name, field]) => isFieldShown(name, field?.value))
        .map(([name]) => (
          <Row key={name}>
            <ContentLoader width="5rem" height="0.75rem" />
            <ContentLoader width="min(15rem, 100%)" />
          </Row>
        ))}
    </Column>
  </Skeleton>
)
