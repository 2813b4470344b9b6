/*
 * Shows one purchase request as a form and adapts it to the step of the flow that the member has
 * reached. The flow decides two things: whether the bar offers to delete, and whether the
 * applicant is named.
 */
import { MbNavigationBar } from '#/framework/components';
import { MbForm, MbFormField } from '#/framework/form';
import { MbFormCounter, MbFormTime } from '#/framework/form/more';
import { page } from '#/framework/runtime/page/MbComponent';
import { PurchaseRequest } from '../dataset/PurchaseRequest';
import handlers, { isOwnToDelete } from '../func/PurchaseRequest';

/** 采购申请: a form that goes from member to member. */
export default page({
  handlers,
  saves: true,
  datasets: {
    MbDataSet_purchase: { model: PurchaseRequest, element: { eleNumber: { field: 'FNUMBER' } } },
  },

  // Written as a method because it needs the page as `this`; an arrow function would not receive
  // it.
  render() {
    // There may be no task, hence the test before task.first is read. The applicant's name appears
    // just for a task that isn't the first.
    const { task } = this.flow;
    return (
      <>
        <MbNavigationBar
          id="MbNavigationBar_titleBar"
          title="采购申请"
          rightItems={isOwnToDelete(this) ? [{ id: 'MbNavBarItem_withdraw', title: '删除', icon: { type: 'ii', name: 'trash-outline' } }] : []}
        />
        <MbForm dataset="MbDataSet_purchase" showSaveBtn shouldScroll>
          {task && !task.first && <MbFormField field="SYS_FOPERATORNAME" title="申请人" readonly />}
          <MbFormField field="Fname" inputLimit={50} />
          <MbFormCounter field="Famount" minValue={1} />
          <MbFormField field="Fmoney" />
          <MbFormTime field="Fday" format="yyyy-MM-dd" />
          <MbFormField field="Fnote" rowsNum={3} inputLimit={100} showWordCount />
        </MbForm>
      </>
    );
  },
});
