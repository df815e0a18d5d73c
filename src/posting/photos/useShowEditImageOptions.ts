import { useDispatch } from "react-redux";
import { _ } from "src/core";
import { removePhoto, retryPhotoUpload } from "../actions";
import { type SheetOption, showOptions } from "./showOptions";

function useEditImageOptions(externalID: string, hasFailed: boolean): SheetOption[] {
  const dispatch = useDispatch();
  const remove = { title: _("Remove image"), action: () => dispatch(removePhoto(externalID)) };
  const retry = { title: _("Retry"), action: () => dispatch(retryPhotoUpload(externalID)) };
  return hasFailed ? [remove, retry] : [remove];
}

export function useShowEditImageOptions(externalID: string, hasFailed: boolean): () => void {
  const options = useEditImageOptions(externalID, hasFailed);
  return () => showOptions(options);
}
