/*
 * Turns a message into an icon and a caption, and hides when there is nothing to lead to. The page
 * calls SetTarget at its refreshes and reads GetTargetMsgIdx on a click, so the target kept here
 * links the two.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;

namespace Qel.Client.App;

/// <summary>Leads up to the next message that still asks the player for something. It is there only as long as there is one.</summary>
public sealed class TeamChatLogJumpButton : OvButton
{
    private long? _targetMsgIdx;

    public TeamChatLogJumpButton() : base("", ButtonLook.Sky)
    {
        (Icon, Width, Height, IsShown) = (Art.IconGift, 230, 52, false);
        Add(new Image(Art.IconUp) { Width = 24, Height = 24 });
    }

    public enum IconType
    {
        None,
        Gift,
        Support,
        JoinRequest,
    }

    public void SetTarget(MsgData? msgData)
    {
        // No message gives None, which clears the target and hides the button. Any type not listed
        // gives null instead, and then both target and look stay as they were.
        var icon = (ChatMsgType?)msgData?.MsgType switch
        {
            null => IconType.None,
            ChatMsgType.JoinRequest => IconType.JoinRequest,
            ChatMsgType.SupportRequest => IconType.Support,
            ChatMsgType.GiftSend => IconType.Gift,
            _ => (IconType?)null,
        };
        if (icon is not { } known)
            return;

        _targetMsgIdx = msgData?.Idx;
        SetIcon(known);
    }

    public long? GetTargetMsgIdx() => _targetMsgIdx;

    public void SetIcon(IconType type)
    {
        IsShown = type != IconType.None;
        // Icon and text aren't touched on hiding, since nobody sees them until the next type sets
        // both.
        if (!IsShown)
            return;

        var (icon, text) = GetResource(type);
        (Icon, Text) = (icon, Message.Get(text));
    }

    private static (Sprite Icon, MstMessageEnum Text) GetResource(IconType type) => type switch
    {
        IconType.Gift => (Art.IconGift, MstMessageEnum.Gift),
        IconType.Support => (Art.IconHeart, MstMessageEnum.Support),
        _ => (Art.IconTeam, MstMessageEnum.Application),
    };
}
