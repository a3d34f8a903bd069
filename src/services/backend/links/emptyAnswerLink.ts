import { ApolloLink } from '@apollo/client'
import { tap } from 'rxjs'

/** An answer with neither data nor errors is a failure; a query hook would take it for "nothing found". */
export const emptyAnswerLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap(({ data, errors }) => {
      if (!data && !errors?.length) throw new Error('The answer carried no data')
    }),
  ),
)
