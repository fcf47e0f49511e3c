import { produce } from 'immer';
import type { FunctionId, NetworkType } from '~/shared/enums';
import { type FilterArray, type FilterEntry, isFilterApplicableToNetwork } from '~/shared/event-filters';
import { CvnAccordion2, CvnButton2, CvnCheckbox2, CvnInputField2, CvnToggle2 } from '~/ui/kit/react';
import type { TableFilters } from '~/ui/state/table-filters';
import styles from './filters.module.css';
import { HeaderContainer, ToggleableInputBoxContainer } from './layout';
import { Panel } from './panel';
import { InfoIcon } from './toolbar';
import { CVNPortalTooltip } from './tooltips';

interface FilterHandlers {
  handleFilterToggle: (category: number, index: number, enabled: boolean) => void;
  handleFilterTextChange: (category: number, index: number, text: string) => void;
  handleAccordionToggle: (category: number) => void;
  handleResetFilters: () => void;
  getDefaultFilters: () => FilterArray;
}

/**
 * What a filter panel does to its record in a store. `getStatePath` finds the record in a slice:
 *
 *     createFilterHandlers(setTraceFilters, (slice) => slice[id].eventsFilters, () => defaultFilters)
 */
export function createFilterHandlers<Slice>(
  setState: (update: (latest: Slice) => Slice) => void,
  getStatePath: (slice: Slice) => TableFilters,
  getDefaultFilters: () => FilterArray,
): FilterHandlers {
  const change = (edit: (record: TableFilters) => void) =>
    setState(produce((slice) => edit(getStatePath(slice as Slice))));
  return {
    handleFilterToggle: (category, index, enabled) =>
      change(({ filters }) => {
        filters[category][index].filterEnabled = enabled;
      }),
    handleFilterTextChange: (category, index, text) =>
      change(({ filters }) => {
        filters[category][index].filterText = text;
      }),
    handleAccordionToggle: (category) =>
      change(({ accordionsOpen }) => {
        accordionsOpen[category] = !accordionsOpen[category];
      }),
    handleResetFilters: () =>
      change((record) => {
        record.filters = getDefaultFilters();
      }),
    getDefaultFilters,
  };
}

type Applicability = (entry: FilterEntry) => boolean;

interface FilterCategory {
  category: number;
  label: string;
  gridColumns?: number;
}

interface FilterPanelProperties extends FilterHandlers {
  id: FunctionId;
  title: string;
  idPrefix: string;
  filters: FilterArray;
  accordionsOpen: boolean[];
  /** In the order on screen. */
  categoryConfig: FilterCategory[];
  eventFormat?: NetworkType;
  /** Takes the place of the test for the event format. */
  isFilterApplicable?: Applicability;
}

/** A section for each category: a switch with a text where it has one entry, else check boxes. */
export function FilterControlsPanel(panel: FilterPanelProperties) {
  const { id, title, idPrefix, filters, accordionsOpen, categoryConfig, eventFormat, isFilterApplicable } = panel;
  const applies = getTest(eventFormat, isFilterApplicable);
  const sections = categoryConfig.filter(({ category }) => filters[category].some(applies));
  return (
    <Panel flex>
      <HeaderContainer className={styles.header}>
        <h2 className={styles.title}>{title}</h2>
        <CvnButton2
          id={`${idPrefix}-filter-reset-filters-button-${id}`}
          kind="ghost"
          size="xs"
          title="Reset the filters back to default."
          onClick={panel.handleResetFilters}
        >
          Clear all
        </CvnButton2>
      </HeaderContainer>
      <Panel.Body className={styles.sections}>
        {sections.map(({ category, label, gridColumns }) => (
          <CvnAccordion2
            key={category}
            id={`${idPrefix}-filter-controls-${category}-accordion-${id}`}
            size="xs"
            isOpen={accordionsOpen[category]}
            onAccordionChange={() => panel.handleAccordionToggle(category)}
          >
            <span slot="header">
              {label}{' '}
              <span className={styles.suffix}>{getAccordionLabel(filters[category], eventFormat, applies)}</span>
            </span>
            <div slot="content" className={styles.controls}>
              {filters[category].length === 1 ? (
                <TextFilter panel={panel} category={category} />
              ) : (
                <Choices panel={panel} category={category} applies={applies} columns={gridColumns} />
              )}
            </div>
          </CvnAccordion2>
        ))}
      </Panel.Body>
    </Panel>
  );
}

interface SectionProperties {
  panel: FilterPanelProperties;
  category: number;
}

function TextFilter({ panel, category }: SectionProperties) {
  const [{ filterLabel, filterEnabled, filterText, allowsRangeList }] = panel.filters[category];
  const idStart = `${panel.idPrefix}-filter-controls-${category}`;
  return (
    <ToggleableInputBoxContainer>
      <CvnToggle2
        id={`${idStart}-${filterLabel}-enable-switch-${panel.id}`}
        aria-label={`Filter by ${filterLabel}`}
        isChecked={filterEnabled}
        onChanged={({ detail }) => panel.handleFilterToggle(category, 0, detail.checked)}
      />
      <CvnInputField2
        id={`${idStart}-${filterLabel}-input-checkbox-${panel.id}`}
        className={styles.text}
        aria-label={filterLabel}
        size="xs"
        isFullWidth
        isClearable
        isExample={filterText === panel.getDefaultFilters()[category][0].filterText}
        isDisabled={!filterEnabled}
        value={filterText}
        onCvnInput={({ detail }) => panel.handleFilterTextChange(category, 0, detail.value)}
      />
      {allowsRangeList && <InfoIconWithTooltip id={`${idStart}-info-icon-${panel.id}`} />}
    </ToggleableInputBoxContainer>
  );
}

function Choices({
  panel,
  category,
  applies,
  columns = 2,
}: SectionProperties & { applies: Applicability; columns?: number }) {
  return (
    <div className={styles.choices} style={{ gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))` }}>
      {panel.filters[category].map(
        (entry, index) =>
          applies(entry) && (
            <CvnCheckbox2
              key={entry.filterLabel}
              id={`${panel.idPrefix}-filter-controls-${category}-${entry.filterLabel}-checkbox-${panel.id}`}
              size="xs"
              label={entry.filterLabel}
              isChecked={entry.filterEnabled}
              onChanged={({ detail }) => panel.handleFilterToggle(category, index, detail.checked)}
            />
          ),
      )}
    </div>
  );
}

/** Tells in a section's header what the section filters, also while it is closed. */
function getAccordionLabel(entries: FilterEntry[], eventFormat?: NetworkType, isFilterApplicable?: Applicability) {
  const applicable = entries.filter(getTest(eventFormat, isFilterApplicable));
  const enabledCount = applicable.filter(({ filterEnabled }) => filterEnabled).length;
  if (enabledCount === 0) return '';
  return applicable.length === 1 ? '(Filter enabled)' : `(${enabledCount} of ${applicable.length})`;
}

function getTest(eventFormat?: NetworkType, isFilterApplicable?: Applicability): Applicability {
  return isFilterApplicable ?? (({ supportedNetworks }) => isFilterApplicableToNetwork(eventFormat, supportedNetworks));
}

function InfoIconWithTooltip({ id }: { id: string }) {
  return (
    <>
      <InfoIcon id={id} name="info-xs" />
      <CVNPortalTooltip triggerId={id} placement="bottom-end">
        Input values as a range (e.g., 1-10) or comma-separated (e.g., 3,5,8).
      </CVNPortalTooltip>
    </>
  );
}
