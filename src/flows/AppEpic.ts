import type { Action } from '@reduxjs/toolkit'
import type { Epic } from 'redux-observable'
import type { graphQLMutation, graphQLQuery } from '#/services/backend/graphQLRequests'
import type { RootState } from '#/state/rootReducer'

export type EpicDependencies = { graphQLQuery: typeof graphQLQuery; graphQLMutation: typeof graphQLMutation }

export type AppEpic = Epic<Action, Action, RootState, EpicDependencies>
