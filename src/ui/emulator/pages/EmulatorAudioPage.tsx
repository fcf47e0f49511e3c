import type { TabNode } from 'flexlayout-react';
import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { AudioTableType } from '~/shared/ui-constants';
import { useAudioTableType } from '~/ui/audio/AudioTrafficChips';
import { AudioTrafficFilterPanel } from '~/ui/audio/AudioTrafficFilterPanel';
import { PanelLayout, panel, row } from '~/ui/common/PanelLayout';

const { SinkAudioData, SourceAudioData } = AudioFunctionType;

const sinkPanel = ['Sink Audio Traffic Filter Panel', 'SinkAudioTrafficFilterPanel'] as const;
const sourcePanel = ['Source Audio Traffic Filter Panel', 'SourceAudioTrafficFilterPanel'] as const;

/** The sinks above the sources. */
const horizontalLayout = row(row(panel(...sinkPanel), panel(...sourcePanel)));
/** Sinks and sources in one panel. */
const verticalLayout = row(panel('Emulator Audio - Sink and Source', 'VerticalAudioTrafficFilterPanel'));

// Earlier versions had controls beside each panel. Projects from then keep their arrangement.
const subAudioSinkLayout = row(panel(...sinkPanel, 72), panel('Sink Audio Controls', 'EmulatorSinkAudioControls', 28));
const subAudioSourceLayout = row(
  panel(...sourcePanel, 72),
  panel('Source Audio Controls', 'EmulatorSourceAudioControls', 28),
);
const ALTERNATIVES = {
  subAudioSinkLayout: 'SinkAudioTrafficFilterPanel',
  subAudioSourceLayout: 'SourceAudioTrafficFilterPanel',
};

export function EmulatorAudioPage({ id }: { id: FunctionId }) {
  const isVertical = useAudioTableType(id) === AudioTableType.VERTICAL;

  function drawPanel(tab: TabNode) {
    switch (tab.getComponent()) {
      case 'SinkAudioTrafficFilterPanel':
        return <AudioTrafficFilterPanel id={id} name="Sink Audio" side={SinkAudioData} />;
      case 'SourceAudioTrafficFilterPanel':
        return <AudioTrafficFilterPanel id={id} name="Source Audio" side={SourceAudioData} />;
      case 'VerticalAudioTrafficFilterPanel':
        return <AudioTrafficFilterPanel id={id} name="Emulator Audio" side={SinkAudioData} />;
      case 'subAudioSinkLayout':
        return (
          <PanelLayout
            name={`emulator-audio-traffic-controls-sink-${id}`}
            config={subAudioSinkLayout}
            factory={drawPanel}
          />
        );
      case 'subAudioSourceLayout':
        return (
          <PanelLayout
            name={`emulator-audio-traffic-controls-source-${id}`}
            config={subAudioSourceLayout}
            factory={drawPanel}
          />
        );
    }
  }

  return (
    <PanelLayout
      name={isVertical ? `emulator-audio-vertical-${id}` : `emulator-audio-${id}`}
      config={isVertical ? verticalLayout : horizontalLayout}
      alternatives={ALTERNATIVES}
      factory={drawPanel}
    />
  );
}
