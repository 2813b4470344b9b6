interface Shops {
  /** Ids and states of the member's shops, in step: "DP000001,DP000002" and "启用,审核中". */
  Fid_WF?: string | null;
  Fstate_WF?: string | null;
}

/** The id of the shop whose review the member gets to see: one that is under review, else one that was refused. */
export function shopToShow({ Fid_WF, Fstate_WF }: Shops): string | undefined {
  const states = Fstate_WF?.split(',') ?? [];
  const place = ['审核中', '不通过'].map((state) => states.indexOf(state)).find((found) => found >= 0);
  return place === undefined ? undefined : Fid_WF?.split(',')[place];
}
