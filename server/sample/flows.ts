import { PurchaseRequest } from '#/pages/Showcase/dataset/PurchaseRequest';

export interface Step {
  name: string;
  title: string;
  /**
   * Who decides. The first one gets the task, unless the request is his own; the others can stand in for him. A step
   * without people is the applicant's.
   */
  people?: string[];
}

export interface Flow {
  title: string;
  version: string;
  /** The table of the records, and SQL that sums one of them up in a few words. */
  table: string;
  summary: string;
  /** The page's data set that holds the record. */
  dataset: string;
  steps: Step[];
}

/** The way that records take, by the page that shows them. */
export const flows: Record<string, Flow> = {
  'pelv/Showcase/view/PurchaseRequest': {
    title: '采购申请',
    version: '1',
    table: 'purchase_request',
    summary: "name || ' × ' || amount",
    dataset: PurchaseRequest.id!,
    steps: [
      { name: 'apply', title: '提交申请' },
      { name: 'confirm', title: '门店确认', people: ['u1', 'u5', 'u3'] },
      { name: 'review', title: '财务复核', people: ['u5', 'u1', 'u3'] },
    ],
  },
};
