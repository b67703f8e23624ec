/*
 * Shows the rooms of a listing and, if it has one, its price.
 */
import { formatDisplayText } from 'kits/content/formatDisplayText'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { formatPrices, formatRooms } from './formatListing'
import { Chip } from './parts'
import type { SectionProps } from './SectionProps'

/**
 * The chip with the rooms is there even without data and then reads "N/A / N/A". A price of 0 or
 * "N/A" formats to an empty string, which drops its wrapper as well.
 */
export function RealEstate({ bedrooms, baths, price }: SectionProps) {
  const priceText = formatDisplayText(formatPrices(price))
  return (
    <>
      <Chip>{formatDisplayText(formatRooms(bedrooms, baths))}</Chip>
      {priceText && (
        <ShowHideWrapper id="realestate-footer-price">
          <Chip>{priceText}</Chip>
        </ShowHideWrapper>
      )}
    </>
  )
}
