/*
 * Wraps a dashboard page in a PageCard with a Header on top and the page's content below. Props
 * that the header does not use pass on to the card unchanged.
 */
import { useImageCrop } from 'kits/session-native/useImageCrop'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import type { ReactNode } from 'react'
import { type DashboardPageType, Header } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { PageCard, type PageCardProps } from './PageCard'

interface BaseProps extends PageCardProps {
  type: DashboardPageType
  label: ReactNode
  /** The address of the picture at its top. */
  bannerIcon?: string
  /** Stands in the header. */
  extraProps?: ReactNode
}

/** The frame of every dashboard page. */
export function Base({ type, label, bannerIcon = '', extraProps, children, ...card }: BaseProps) {
  // The banner goes through useImageCrop at 1200 by 260 with the app's CDN address; a page without
  // bannerIcon passes an empty string, since a hook cannot be skipped.
  const { cdn_url: cdnUrl } = useAppSettings()
  const banner = useImageCrop({ src: bannerIcon, width: 1200, height: 260, cdnUrl })
  return (
    <PageCard {...card}>
      <Header type={type} label={label} extraProps={extraProps} bannerIcon={banner} />
      {children}
    </PageCard>
  )
}
