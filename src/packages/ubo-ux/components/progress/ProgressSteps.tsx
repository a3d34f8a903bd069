/*
 * Lays out numbered stages in a row with a bar between neighbours. The whole row is one accessible
 * element with a single spoken label, so its bars are hidden from screen readers.
 */
import { Fragment } from 'react'
import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ProgressBar } from './ProgressBar'
import type { ProgressType } from './progressFills'
import { ProgressStep } from './ProgressStep'

type Props = {
  /** One for each stage; their number wins over `steps`. */
  labels?: readonly string[]
  /**
   * Used only when `labels` is absent; an empty list of labels still wins and gives no stages.
   */
  steps?: number
  /** The index of the stage being worked towards. */
  activeStep: number
  /** How full the bar that leads into the active stage is, in percent. */
  activeStepProgress?: number
  type: ProgressType
}

export function ProgressSteps({ labels, steps = 0, activeStep, activeStepProgress = 0, type }: Props) {
  const styles = useStyles()
  const count = labels?.length ?? steps
  // Stages count from 0 but are spoken from 1: index 2 of four labels reads "Step 3 of 4: Baking".
  // Without a label the part after the colon is left out.
  const spokenLabel = [`Step ${activeStep + 1} of ${count}`, labels?.[activeStep]].filter(Boolean).join(': ')

  // A bar belongs to the stage on its right, so with stage 2 active at 40 the bars into stages 1,
  // 2 and 3 hold 100, 40 and 0.
  const percentageInto = (stage: number) => {
    if (stage === activeStep) return activeStepProgress
    return stage < activeStep ? 100 : 0
  }

  return (
    <View accessible role="progressbar" aria-label={spokenLabel} style={styles.container}>
      {Array.from({ length: count }, (_, stage) => (
        <Fragment key={stage}>
          {stage > 0 && (
            <View aria-hidden style={styles.barContainer}>
              <ProgressBar type={type} percentage={percentageInto(stage)} />
            </View>
          )}
          <ProgressStep complete={stage < activeStep} type={type} label={labels?.[stage]} />
        </Fragment>
      ))}
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  container: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  barContainer: { flex: 1, marginHorizontal: size[100] },
}))
