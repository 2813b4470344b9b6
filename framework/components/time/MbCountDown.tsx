import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { minutesAndSeconds } from '#/framework/components/picture/minutesAndSeconds';
import { CountDown } from '#/framework/components/time/CountDown';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Control } from '#/framework/runtime/page/Control';

interface MbCountDownProps {
  /** The seconds to count down. */
  time?: number;
  /** Milliseconds from one text to the next. */
  interval?: number;
  /** Makes the text for the seconds that are left. By default it has minutes and seconds. */
  format?: (seconds: number) => string;
  onChange?: (seconds: number) => void;
  onEnd?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A count-down. `time = 120` starts it anew. */
export class MbCountDown extends Control<MbCountDownProps, { time: number }> {
  state = { time: 0 };

  private countDown = new CountDown((time) => {
    this.setState({ time });
    if (!time) this.fire('onEnd');
    this.fire('onChange', time);
  });

  componentDidMount() {
    super.componentDidMount();
    this.startCountDown(this.props.time);
  }

  componentWillUnmount() {
    this.countDown.stop();
    super.componentWillUnmount();
  }

  set time(seconds: number) {
    this.startCountDown(seconds);
  }

  startCountDown(seconds = 0) {
    this.setState({ time: Math.max(seconds, 0) });
    this.countDown.start(seconds, this.props.interval);
  }

  render() {
    const { style, textStyle } = this.props;
    const { time } = this.state;
    const fontSize = DefaultTheme.getSize('font-size-normal');
    return (
      <View style={style}>
        <Text style={[{ fontSize, fontVariant: ['tabular-nums'] }, textStyle]}>
          {this.fire('format', time) ?? minutesAndSeconds(time)}
        </Text>
      </View>
    );
  }
}
