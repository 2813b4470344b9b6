/*
 * Takes an amount from the member in a counter that starts at 0 or above, keeps it in its own
 * state, and hands it to the confirm prop when the button is pressed. The cross calls close and
 * hands over no amount.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { Counter } from '#/framework/components';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { CloseBelow } from './card/CloseBelow';

type OwnValue = PageWith<{
  props: {
    /** Gets whole yuan, or nothing. */
    confirm?: (money: number | null) => void;
    close?: () => void;
  };
  state: { money?: number | null };
}>;

/** 自定义: the member names what the card shall be worth. */
export default page<OwnValue>({
  render() {
    const { money = null } = this.state;
    const confirm = async () => {
      // An amount that is still being typed counts, too.
      await this.safeHandler();
      // Reads the state afresh instead of using money from the render, which may be older than
      // what safeHandler has just let through. An amount never entered goes out as null.
      this.props.confirm?.(this.state.money ?? null);
      // Cleared only after the amount has been handed on, so that the next entry starts empty.
      this.setState({ money: null });
    };
    return (
      <>
        <Card title="金额：" style={styles.box}>
          <View style={styles.counter}>
            <Counter title="金额" minValue={0} value={money} onChangeText={(value) => this.setState({ money: value })} style={styles.number} />
          </View>
          <MainButton title="确定" onPress={confirm} />
        </Card>
        <CloseBelow close={this.props.close} />
      </>
    );
  },
});

const styles = StyleSheet.create({
  box: { gap: 16 },
  counter: { flexDirection: 'row', justifyContent: 'center' },
  number: { minWidth: 100 },
});
