import { Json, load, type Progress, reportError } from "@/engine";
import { tab } from "./table_gen";

/** Completes once `tab.Data` can be read; never when that fails. */
export function LoadTable(progress?: Progress): Promise<void> {
  return new Promise((done) => {
    load(Json, "tabledata/table_gen", progress)
      .then((asset) => {
        tab.InitData(asset.data);
        asset.decRef();
        done();
      })
      .catch((error) => reportError(error, "loading the tables"));
  });
}
