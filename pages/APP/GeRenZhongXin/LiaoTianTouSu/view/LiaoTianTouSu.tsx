/*
 * Lets the member pick a reason from a list and send it as a complaint. The choice lives in
 * `state.Fcontent`: `Choices` writes it and shows it as chosen, and `report` reads it at the
 * press. The button goes through `whenSignedIn` first, so `report` is handed over as a function
 * and not called here.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Choices } from '#/pages/shared/layout/Choices';
import { Foot } from '#/pages/shared/layout/Foot';
import { whenSignedIn } from '#/pages/shared/member/member';
import { ChatComplaints, ComplaintReasons } from '../dataset/LiaoTianTouSu';
import { report, type Complaint } from '../func/LiaoTianTouSu';

/** 投诉 about somebody whom the member talks to. */
export default page<Complaint>({
  saves: true,
  datasets: {
    MbDataSet_xkgh9mX8: { model: ChatComplaints },
    MbDataSet_FVDHGoQ9: { model: ComplaintReasons, action: 'autoAction' },
  },

  render() {
    return (
      <>
        <MbNavigationBar title="投诉" />
        <View style={styles.content}>
          <Words quiet style={styles.question}>
            请告诉我们你举报该用户的理由
          </Words>
          <Choices
            dataset="MbDataSet_FVDHGoQ9"
            field="Freason"
            chosen={this.state.Fcontent}
            onChoose={(Fcontent) => this.setState({ Fcontent })}
          />
        </View>
        <Foot>
          <MainButton title="举报" onPress={() => whenSignedIn(this, () => report(this))} />
        </Foot>
      </>
    );
  },
});

/**
 * The content takes all the height that is left, which keeps the foot at the bottom however few
 * reasons there are.
 */
const styles = StyleSheet.create({
  content: { flex: 1 },
  question: { padding: 16, paddingBottom: 12 },
});
