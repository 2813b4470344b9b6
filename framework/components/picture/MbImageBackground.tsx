/*
 * Draws a container whose picture is chosen in the same way as that of `MbImage`, with the
 * children on top.
 */
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { MbDataComponent } from '#/framework/components/MbDataComponent';
import { sourceOf, type ImageSourceProps } from '#/framework/components/picture/MbImage';
import { Picture } from '#/framework/components/picture/Picture';

interface MbImageBackgroundProps extends ImageSourceProps {
  flexDirection?: 'column' | 'row';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A picture behind other controls. */
export class MbImageBackground extends MbDataComponent<MbImageBackgroundProps> {
  render() {
    const { resizeMode, flexDirection, style, children } = this.props;
    return (
      <View style={[{ flexDirection, overflow: 'hidden' }, style]}>
        <Picture source={sourceOf(this)} resizeMode={resizeMode} missing={null} />
        {children}
      </View>
    );
  }
}
