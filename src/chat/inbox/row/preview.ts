import { type MessageModel, PhoneNumberViewType, SystemMessageType } from "src/chatsdk";
import { _ } from "src/core";
import { type IconName, Icons } from "src/theme";

export interface Preview {
  content: string;
  icon?: IconName;
  isHint?: boolean;
}

function getSystemPreview(type: SystemMessageType): Preview | undefined {
  const icon = Icons.ALERT_CIRCLE_OUTLINE;
  if (type === SystemMessageType.BANNED) {
    return { icon, content: _("Suspicious user detected!") };
  }
  return type === SystemMessageType.UNBANNED ? { icon, content: _("We have been too strict!") } : undefined;
}

/** The one line that stands for any message but an offer. */
export function getPreview({ content, isModerationRejected }: MessageModel): Preview | undefined {
  if (content.system) {
    return getSystemPreview(content.system.type);
  }
  if (content.images) {
    return { icon: Icons.CAMERA_OUTLINE, content: _("Image") };
  }
  if (content.location) {
    return { icon: Icons.LOCATION_PIN, content: _("Location") };
  }
  if (content.audio) {
    return { icon: Icons.MIC_OUTLINE, content: _("Voice message") };
  }
  if (content.text) {
    return isModerationRejected
      ? { icon: Icons.ALERT_CIRCLE_OUTLINE, content: _("Hidden due to inappropriate content"), isHint: true }
      : { content: content.text };
  }
  if (content.phoneview) {
    return content.phoneview.type === PhoneNumberViewType.CALL
      ? { icon: Icons.PHONE_OUTLINE, content: _("Number viewed") }
      : { icon: Icons.MESSAGE_CIRCLE_OUTLINE, content: _("SMS") };
  }
  return content.files ? { icon: Icons.ATTACH_OUTLINE, content: _("File") } : undefined;
}
