import { HTMLContent, type HTMLContentProps } from 'kits/content/HTMLContent'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useNavigate } from 'react-router'

export type WebParsedContentProps = Pick<HTMLContentProps, 'textContent'>

/** Binds the content kit to the client's routes and the tenant's host. */
export default function WebParsedContent(props: WebParsedContentProps) {
  const { domain_name } = useAppSettings()
  const navigate = useNavigate()
  return (
    <HTMLContent
      {...props}
      appDomainName={domain_name}
      onInternalLinkClick={({ pathName, queryString }) => void navigate({ pathname: pathName, search: queryString })}
    />
  )
}
