import 'flexlayout-react/style/light.css';
import {
  type Action,
  Actions,
  type IGlobalAttributes,
  type IJsonRowNode,
  Layout,
  Model,
  TabNode,
} from 'flexlayout-react';
import { type CSSProperties, type PointerEvent, type ReactNode, useMemo, useReducer } from 'react';
import { useStore } from 'zustand';
import { projectStore } from '~/ui/state/project/store';
import styles from './PanelLayout.module.css';

/** The user moves the splitters. All else is the page's doing. */
const FIXED: IGlobalAttributes = {
  enableEdgeDock: false,
  tabEnableClose: false,
  tabEnableDrag: false,
  tabEnableRename: false,
  tabSetEnableDivide: false,
  tabSetEnableDrag: false,
  tabSetEnableDrop: false,
  tabSetEnableMaximize: false,
  tabSetEnableTabStrip: false,
};

export type PanelArrangement = IJsonRowNode;

/** Panels side by side. A row inside a row stacks them. */
export function row(...children: NonNullable<PanelArrangement['children']>): PanelArrangement {
  return { type: 'row', children };
}

/** Neighbours share the space by their weights. Name and component stand in the arrangements that projects save. */
export function panel(name: string, component: string, weight = 100) {
  return { type: 'tabset', weight, children: [{ type: 'tab', name, component }] };
}

/**
 * The panels of a page, side by side and above each other. How the user arranges them belongs to the project, under `name`;
 * `config` is what a project starts with.
 *
 *     factory={(tab) => tab.getComponent() === 'Log' && <Log maximized={isMaximized(tab)} toggleMaximize={() => toggleMaximize(tab)} />}
 */
export function PanelLayout({
  name,
  config,
  heading,
  overflow = 'visible',
  alternatives = {},
  factory,
}: {
  name: string;
  config: PanelArrangement;
  heading?: string;
  overflow?: CSSProperties['overflow'];
  /** What may stand in the place of a panel in the arrangements of earlier versions, with the panel that it holds. */
  alternatives?: Record<string, string>;
  factory: (tab: TabNode) => ReactNode;
}) {
  const projectPath = useStore(projectStore, (state) => state.projectPath);
  const configText = JSON.stringify(config);
  // Another project may have another arrangement. What is written back below must not build the panels anew.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const model = useMemo(
    () => readArrangement(name, JSON.parse(configText), alternatives),
    [projectPath, name, configText],
  );
  const [, drawAgain] = useReducer((count) => count + 1, 0);

  function keep(changed: Model, action: Action) {
    if (action.isAdjusting()) return; // the splitter is still on its way
    const { layout } = changed.toJson();
    projectStore
      .getState()
      .setProjectState((project) => ({ ...project, layout: { ...project.layout, [name]: layout } }));
    drawAgain(); // panels may show whether they are maximized
  }

  return (
    <div className={styles.page} style={{ '--panel-overflow': overflow } as CSSProperties}>
      {heading && <h1 className="cvn-subtitle-xl">{heading}</h1>}
      <div className={styles.panels} onPointerDownCapture={ignoreOtherButtons}>
        <Layout model={model} factory={factory} onModelChange={keep} onAction={prepare} realtimeResize />
      </div>
    </div>
  );
}

export function isMaximized(tab: TabNode) {
  return tab.getModel().getMaximizedTabset() === tab.getParent();
}

export function toggleMaximize(tab: TabNode) {
  tab.getModel().doAction(Actions.maximizeToggle(tab.getParent()!.getId()));
  tellNewSizes();
}

/** Else every button of the mouse would move a splitter. */
function ignoreOtherButtons(press: PointerEvent<HTMLElement>) {
  if (press.button !== 0 && (press.target as Element).closest('.flexlayout__splitter')) press.stopPropagation();
}

/** Lets all but one action pass: no panel is more active than another. */
function prepare(action: Action) {
  if (action.type === Actions.SET_ACTIVE_TABSET) return undefined;
  tellNewSizes();
  return action;
}

/** Some views measure themselves only when the window changes its size. */
function tellNewSizes() {
  window.dispatchEvent(new Event('resize'));
}

/**
 * An arrangement may come from another version. Panels that the page does not know are left out of it; where it can't be
 * read, or lacks a panel, the default serves.
 */
function readArrangement(name: string, config: PanelArrangement, alternatives: Record<string, string>) {
  const standard = buildModel(config);
  const stored = projectStore.getState().projectState.layout[name];
  if (!stored) return standard;
  try {
    // New ids serve as well, while one that is no text keeps the page from being drawn.
    const model = buildModel(JSON.parse(JSON.stringify(stored), (key, value) => (key === 'id' ? undefined : value)));
    const panelOf = (tab: TabNode) => alternatives[tab.getComponent() ?? ''] ?? tab.getComponent();
    const known = getTabs(standard).map(panelOf);
    for (const tab of getTabs(model)) {
      if (!known.includes(panelOf(tab))) model.doAction(Actions.deleteTab(tab.getId()));
    }
    const panels = getTabs(model).map(panelOf);
    return panels.sort().join() === known.sort().join() ? model : standard;
  } catch {
    return standard;
  }
}

const buildModel = (layout: PanelArrangement) => Model.fromJson({ global: FIXED, layout });

function getTabs(model: Model) {
  const tabs: TabNode[] = [];
  model.visitNodes((node) => {
    if (node instanceof TabNode) tabs.push(node);
  });
  return tabs;
}
