import { Image, StyleSheet, View } from 'react-native';
import type { SheetCropProps } from './sheetCrop.types';

export function SheetCrop(props: SheetCropProps) {
  const { source, size, frame, decodeKey, hidden, onLoad, style } = props;
  return (
    <View style={[styles.clip, { width: size, height: size }, style]}>
      {source !== undefined && (
        <Image
          // A reused native image would show its old bitmap, stretched, until the new one is decoded.
          key={decodeKey}
          source={source}
          fadeDuration={0}
          onLoad={onLoad}
          style={[styles.sheet, frame, hidden && styles.hidden]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden', pointerEvents: 'none' },
  sheet: { position: 'absolute' },
  hidden: { opacity: 0 },
});
