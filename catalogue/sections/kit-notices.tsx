/*
 * Shows the kit's messages and progress indicators: notifications, announcement bars, an empty
 * state, and progress as bar, circle and steps. The component is stateless; close and press
 * handlers do nothing, so a notice stays in place when dismissed. Optional props are given to some
 * samples and left off others to show both forms.
 */
import noop from 'lodash/noop'
import { StyleSheet, View } from 'react-native'
import {
  AnnouncementBar,
  EmptyState,
  Notification,
  ProgressBar,
  ProgressCircle,
  ProgressSteps,
} from '#/packages/ubo-ux'
import { Example } from '../Example'
import type { Section } from '../Section'

/**
 * The second progress bar is given 150 on purpose, a value beyond a full bar, so the handling of
 * too large a percentage can be seen. Steps are described in two ways: by a list of labels, whose
 * length implies four steps, or by a bare count of three. In both, the progress value applies to
 * the active step, not to the whole track.
 */
function Content() {
  return (
    <>
      <Example title="Notification">
        <Notification
          type="info"
          label="Busy tonight"
          text="Orders take about ten minutes longer than usual."
          onClose={noop}
        />
        <Notification type="positive" text="Your voucher was added." />
        <Notification type="warning" label="The store closes soon" />
        <Notification type="negative" label="Store closed" text="Choose another store or a later time." />
        <Notification type="neutral" text="Prices may differ between stores." onClose={noop} />
      </Example>
      <Example title="AnnouncementBar">
        <AnnouncementBar
          trackingId="update"
          size="md"
          text="A new version is here."
          link="Update"
          onPress={noop}
          onClose={noop}
        />
        <AnnouncementBar trackingId="offer" size="sm" text="Two for one on Tuesdays" />
      </Example>
      <Example title="EmptyState">
        <EmptyState
          trackingId="no-stores"
          iconProps={{ name: 'search-off' }}
          heading="No stores found"
          content="Try another suburb or postcode."
          buttonProps={{ label: 'Search again' }}
        />
      </Example>
      <Example title="ProgressBar">
        <ProgressBar percentage={20} size="sm" />
        <ProgressBar percentage={150} type="accent" />
        <View>
          <ProgressBar percentage={60} size="lg" message="40 points to a free pizza" />
        </View>
      </Example>
      <Example title="ProgressCircle" row>
        <ProgressCircle size="sm" />
        <ProgressCircle />
        <ProgressCircle size="lg" label="Finding times" />
        <ProgressCircle size="xl" icon="local-pizza" label="Baking" />
      </Example>
      <Example title="ProgressSteps">
        <View style={styles.roomForLabels}>
          <ProgressSteps
            type="primary"
            labels={['Placed', 'Making', 'Baking', 'Ready']}
            activeStep={2}
            activeStepProgress={40}
          />
        </View>
        <ProgressSteps type="accent" steps={3} activeStep={1} activeStepProgress={75} />
      </Example>
    </>
  )
}

export const section: Section = { title: 'Kit: notices and progress', Content }

/**
 * Keeps space below and beside the labelled steps, whose captions would otherwise run into what
 * follows; the unlabelled steps go without it.
 */
const styles = StyleSheet.create({ roomForLabels: { paddingBottom: 24, paddingHorizontal: 12 } })
