/*
 * Draws three loading bars, the last one shorter, in a column of at least 10rem, and hands the
 * column's element to `goOnWaiting`.
 */
import { goOnWaiting } from 'kits/loaders/appearLate'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'

const Lines = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', minHeight: '10rem' })

/** Stands where the fields of the post will appear. */
export const FieldsPlace = () => (
  <Lines ref={goOnWaiting}>
    <ContentLoader width="100%" />
    <ContentLoader width="100%" />
    <ContentLoader width="60%" />
  </Lines>
)
