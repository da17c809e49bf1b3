namespace Qel.Client.App;

/// <summary>Names the event or sheet that it leads to.</summary>
public sealed class MissionSpButton : QelElement
{
    private readonly HomeEntry _entry;

    public MissionSpButton() => Layout = _entry = new HomeEntry(() => ButtonEvent?.Invoke());

    public event Action? ButtonEvent;

    public enum Type
    {
        None,
        Tearoff,
        Sp,
    }

    /// <param name="type">What is behind it.</param>
    /// <param name="title">Its name.</param>
    /// <param name="isBatch">There is something to claim.</param>
    public void Init(Type type, string title, bool isBatch)
    {
        _entry.Icon = type switch { Type.Tearoff => Art.IconMission, Type.Sp => Art.IconStar, _ => null };
        (_entry.Text, _entry.Invites) = (title, isBatch);
        _entry.Badge.ForceSetCount(CommonBatch.Type.Special, CommonBatch.Notation.Exclamation, isBatch ? 1 : 0);
    }
}
