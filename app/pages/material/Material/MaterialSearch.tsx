import { EmptyState } from 'app/components/list/EmptyState';
import { RowList } from 'app/components/list/RowList';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { useRequest } from 'app/core/loading/useRequest';
import { useDispatch } from 'app/core/store/hooks';
import { type MaterialChannel, MaterialType } from 'app/domain/material';
import { View } from 'react-native';
import { MaterialRow } from './MaterialRow';

/** The maximum number of results. To find others, users can type more of the title. */
const MAX_RESULTS = 100;

interface MaterialSearchProps {
  channel: MaterialChannel;
  search: { title: string };
}

/** The materials of all types that have the search text in their title. */
export function MaterialSearch({ channel, search }: MaterialSearchProps) {
  const dispatch = useDispatch();
  const request = useRequest(async () => {
    const param = { pageNo: 1, pageSize: MAX_RESULTS, channel, ...search };
    return (await dispatch({ type: 'material/getMaterialList', param })).page.data;
  }, [dispatch, channel, search]);
  return (
    <AsyncContent
      {...request}
      empty={<EmptyState icon="kongyemianChanpinfanli" text="抱歉，未查询到该素材~" />}
    >
      {(found) => (
        <RowList
          rows={found}
          keyExtractor={({ type, id }) => `${type} ${id}`}
          renderRow={(material) => (
            <MaterialRow material={material} isArticle={material.type === MaterialType.article} />
          )}
          footer={<View style={styles.end} />}
        />
      )}
    </AsyncContent>
  );
}

const styles = createStyles({ end: { height: space.sm } });
