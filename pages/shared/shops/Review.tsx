import { MainButton, SideButton } from '#/app/MainButton';
import { MbScrollView } from '#/framework/components';
import type { Collection } from '#/framework/data/Collection';
import { membersOf, usePage } from '#/framework/runtime/page/holder';
import { Foot } from '#/pages/shared/layout/Foot';
import { goHome } from '#/pages/shared/layout/goHome';
import { Outcome } from '#/pages/shared/layout/Outcome';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { withdraw, type Withdrawal } from '#/pages/shared/shops/withdraw';

interface ReviewProps {
  /** The data set whose first row is the application: `Fstate` and `FreviewNote` say how it stands. */
  dataset: string;
  /** What the member has applied for, as it stands between "您申请" and "的申请已提交成功". */
  subject: string;
  /** The page's push node to the home page. */
  home: string;
  /** How a refused application is given up … */
  withdrawal: Withdrawal;
  /** … and how it goes in again. */
  applyAgain: () => unknown;
}

const headings: Record<string, string> = { 已通过: '审核成功', 不通过: '审核失败', 已拒绝: '审核失败' };

/**
 * How an application stands, for a shop or to join an enterprise: under review until its record says otherwise, or the server
 * knows of none.
 */
export function Review({ dataset, subject, home, withdrawal, applyAgain }: ReviewProps) {
  const page = usePage();
  const applications: Collection = membersOf(page)[dataset];
  const { Fstate, FreviewNote } = applications.data[0] ?? {};
  const heading = headings[Fstate] ?? '审核中';
  const isRefused = heading === '审核失败';
  const text = isRefused
    ? `审核意见：${FreviewNote ?? ''}`
    : `您申请${subject}的申请已提交成功，\n企业管理员将在1-3个工作日内完成审核，\n请耐心等待`;
  const stand = <Outcome picture={require('#/app/resource/tjlogo.png')} height={76} heading={heading} text={text} lines={7} />;
  const leave = { title: '返回', onPress: () => goHome(page, home) };
  return (
    <>
      <MbScrollView>
        <OwnRecord dataset={dataset} missing={applications.lastParam ? '申请不存在或已撤销' : stand}>
          {() => stand}
        </OwnRecord>
      </MbScrollView>
      {isRefused ? (
        <Foot>
          <SideButton {...leave} />
          <SideButton title={withdrawal.title} onPress={() => withdraw(page, dataset, withdrawal, home)} />
          <MainButton title="重新申请" onPress={applyAgain} />
        </Foot>
      ) : (
        <Foot>
          <MainButton {...leave} />
        </Foot>
      )}
    </>
  );
}
