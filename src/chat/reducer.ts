import { createNexilReducers } from "src/chatsdk";

export const { nexil: nexilReducer } = createNexilReducers("nexil");
