import type { GuideTask } from "../GuideTask";
import { task as task_100 } from "./task_100";
import { task as task_101 } from "./task_101";
import { task as task_200 } from "./task_200";
import { task as task_201 } from "./task_201";
import { task as task_300 } from "./task_300";
import { task as task_301 } from "./task_301";
import { task as task_400 } from "./task_400";
import { task as task_401 } from "./task_401";
import { task as task_402 } from "./task_402";
import { task as task_10001 } from "./task_10001";
import { task as task_10002 } from "./task_10002";
import { task as task_10004 } from "./task_10004";
import { task as task_10005 } from "./task_10005";
import { task as task_10006 } from "./task_10006";
import { task as task_10007 } from "./task_10007";
import { task as task_aiguide_compound } from "./task_aiguide_compound";
import { task as task_aiguide_icer } from "./task_aiguide_icer";
import { task as task_aiguide_shouge } from "./task_aiguide_shouge";
import { task as task_aiguide_skill } from "./task_aiguide_skill";
import { task as task_aiguide_strenge } from "./task_aiguide_strenge";
import { task as task_aiguide_tree } from "./task_aiguide_tree";

/** By the names that `GuideTable` calls them. */
export const tasks: Readonly<Record<string, GuideTask>> = {
  task_100,
  task_101,
  task_200,
  task_201,
  task_300,
  task_301,
  task_400,
  task_401,
  task_402,
  task_10001,
  task_10002,
  /** The same way into the third fight, for those who were elsewhere. */
  task_10003: task_201,
  task_10004,
  task_10005,
  task_10006,
  task_10007,
  task_aiguide_compound,
  task_aiguide_icer,
  task_aiguide_shouge,
  task_aiguide_skill,
  task_aiguide_strenge,
  task_aiguide_tree,
};
