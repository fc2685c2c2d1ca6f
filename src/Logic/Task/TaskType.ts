/** The kinds of tasks whose progress the lobby tells; the lower one comes first. */
export enum TaskType {
  NORMAL_TASK_TYPE = 0,
  GROUT_TASK_TYPE = 1,
  RAINBOW_TASK_TYPE = 2,
}
