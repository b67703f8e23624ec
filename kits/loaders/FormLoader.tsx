import { styled } from 'kits/settings-theme/themeIndex'
import { goOnWaiting } from './appearLate'
import { ContentLoader } from './ContentLoader'

const Form = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', padding: '1rem' })

/** Stands where a title and the fields of a form will appear. */
export const FormLoader = () => (
  <Form ref={goOnWaiting}>
    <ContentLoader width="10rem" height="1.5rem" />
    <ContentLoader width="100%" height="2.5rem" />
    <ContentLoader width="100%" height="2.5rem" />
    <ContentLoader width="100%" height="2.5rem" />
  </Form>
)
