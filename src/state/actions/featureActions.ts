import { createAction } from '@reduxjs/toolkit'

export const featureActions = {
  setFeatureToggles: createAction<Record<string, unknown>>('FEATURES ADD FEATURES'),
  setOopsAllDevToggle: createAction<boolean>('SET OOPS ALL DEV TOGGLE'),
  setOopsAppDevToggle: createAction<boolean>('SET OOPS APP DEV TOGGLE'),
}
