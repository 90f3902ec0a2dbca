import { quiet, readReply, type CallFlags } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { displayFlags, layoutInForce, type LayoutNode } from '@/domain/tickets';
import { load, loadFlags } from './load';
import { createStore } from './store';
import { unlessEqual } from './unchanged';

const fields = () => ({
  ...loadFlags(),
  /** The elements of the layout in force. */
  nodes: [] as readonly LayoutNode[],
  /** What seats and cards show. */
  dataConfig: displayFlags([]),
});

const TICKETS = 1;

/** What the company shows of its tickets in the workspace of a trip. */
export const UIConfigStore = createStore(fields, {
  fetchUIConfig(flags: CallFlags = quiet) {
    return load('layout', {
      read: async () =>
        readReply(await KWBOpx.getUINode({ company_id: AppSession.userInfo.companyId, type: TICKETS }, flags), (body) =>
          layoutInForce(JsonUtil.recordsIn<LayoutNode>(body.data)),
        ),
      write: (nodes) => this.assign({ nodes, dataConfig: unlessEqual(displayFlags(nodes), this.dataConfig) }),
      main: this,
    });
  },
  reset() {
    this.assign({ nodes: [], dataConfig: displayFlags([]) });
  },
});
