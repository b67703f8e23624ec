/*
 * Shows one tenant as a button, its name followed by the domain in brackets, and hands the tenant
 * to `redirectApp` on a click.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { memo } from 'react'
import type { AppSite } from '~/graphql/hooks/session/SessionResult'
import { FormButton } from '../FormButton'
import { useHandleAppRedirect } from './useHandleAppRedirect'

const Name = styled('span')({
  paddingLeft: '0.5rem',
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
})

/**
 * The filter passes the same objects on, so typing in the search doesn't render the remaining
 * buttons anew.
 */
export const SelectAppButton = memo(function SelectAppButton({ domain }: { domain: AppSite }) {
  const { redirectApp } = useHandleAppRedirect()
  return (
    <FormButton width="min(18rem, 100% - 0.5rem)" onClick={(event) => redirectApp({ event, domain })}>
      <Name>{`${domain.app_name ?? ''} (${domain.domain_name})`}</Name>
    </FormButton>
  )
})
