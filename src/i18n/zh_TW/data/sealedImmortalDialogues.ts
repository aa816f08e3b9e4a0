export const sealedImmortalDialogues = {} as const;
