import isNil from 'lodash/isNil'
import omitBy from 'lodash/omitBy'
import type { EventProperties } from './types'

/** The record without its null and absent members. Empty texts, 0 and false stay. */
export function stripEmpty(record: EventProperties): EventProperties {
  return omitBy(record, isNil)
}
