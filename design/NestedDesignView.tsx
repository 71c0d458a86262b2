import { ListEmpty } from 'app/components/list/ListEmpty';
import { createStyles } from 'app/components/style/createStyles';
import { getWindowHeight } from 'app/components/style/window';
import { useState } from 'react';
import { DesignView, type DesignViewProps } from './DesignView';
import { loadErrorText } from './loadErrorText';

/** A designed page inside a widget, which tells when it can't be shown. */
export function NestedDesignView(props: DesignViewProps) {
  const [loadError, setLoadError] = useState('');
  return (
    <>
      {loadError !== '' && (
        <ListEmpty
          text={loadError}
          hideButton
          wrapStyle={[styles.listEmpty, { height: getWindowHeight() }]}
        />
      )}
      <DesignView
        {...props}
        onLoad={() => setLoadError('')}
        onLoadError={(failure) => setLoadError(loadErrorText(failure))}
      />
    </>
  );
}

const styles = createStyles({ listEmpty: { flex: 1, overflow: 'hidden', paddingBottom: 50 } });
