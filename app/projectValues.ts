/** Who the app is. The phone's shell starts the root component under `name`. */
export const projectValues = {
  name: 'Velmostra',
  displayName: 'Velmostra',
  projectName: 'pelv',
};
