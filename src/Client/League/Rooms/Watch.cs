/*
 * Offers allowing or denying watchers as two toggle buttons, with the enum's number as Id, so
 * SelectWatchState can cast Selected straight back. A guest gets only the button for the present
 * state. marksFormer is off, so no caption marks the setting that held before.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>Chooses whether others may watch. Guests only see what holds.</summary>
public sealed class Watch : DialogContents
{
    private readonly RoomMatchToggleButtons _watchButtonList;

    public Watch(bool isOwner, WatchState state) => Layout = _watchButtonList = new(
        isOwner, (int)state, marksFormer: false,
        new((int)WatchState.Allow, Message.Get(MstMessageEnum.Message_00165), Words.Of("番号を しっている人は、バトルを 見られます。")),
        new((int)WatchState.Deny, Message.Get(MstMessageEnum.Message_00166), Words.Of("ふたりだけの ひみつの バトル！")));

    public enum WatchState
    {
        Allow,
        Deny,
    }

    public WatchState SelectWatchState => (WatchState)_watchButtonList.Selected;
}
