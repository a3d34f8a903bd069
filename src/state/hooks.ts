import type { Dispatch, Store } from '@reduxjs/toolkit'
import { useDispatch, useSelector, useStore } from 'react-redux'
import type { RootState } from './rootReducer'

export type AppDispatch = Dispatch

export const useAppSelector = useSelector.withTypes<RootState>()
export const useAppDispatch = useDispatch.withTypes<AppDispatch>()
/** For handlers that need the state of the moment without redrawing on every change. */
export const useAppStore = useStore.withTypes<Store<RootState>>()
