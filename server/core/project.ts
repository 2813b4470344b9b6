/** The project's name, as the app's configuration has it. */
export const projectName = 'pelv/1000001';
