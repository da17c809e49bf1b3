namespace Qel.Client.App;

/// <summary>A day on the sheet: what it brings, and its stamp.</summary>
public sealed partial class LoginBonusIcon : QelElement
{
    private MstLoginBonusTypeEnum _type;

    /// <summary>The day, from 0; -1 on a place without one.</summary>
    public int Index { get; private set; } = -1;

    public void Init(MstLoginBonusDataRecord? day, MstLoginBonusTypeEnum type)
    {
        (_type, IsShown, Index) = (type, day is not null, day?.Idx ?? -1);
        if (day is null)
            return;

        _reward.SetUI((MstItemTypeEnum)day.ItemType, day.ItemId, day.ItemCnt);
        _day.Text = Message.Get(MstMessageEnum.DayX, day.Idx + 1);
    }

    /// <param name="get">The day has its stamp already.</param>
    public void PlayWait(bool get) => Play((_type, get) switch
    {
        (MstLoginBonusTypeEnum.Event, true) => "yesterday_wait01",
        (MstLoginBonusTypeEnum.Event, false) => "today_wait01",
        (_, true) => "get01_wait01",
        _ => "wait01",
    });

    public void PlayTodayGet()
    {
        Play(_type == MstLoginBonusTypeEnum.Event ? "today_get01" : "get01");
        _scraps.Play();
    }

    /// <inheritdoc cref="PlayWait"/>
    public void SetGet(bool get)
    {
        if (_type == MstLoginBonusTypeEnum.Event)
            Play(get ? "yesterday_get02" : "today_get02");
    }

    private void Play(string state)
    {
        if (IsShown)
            _animator.Play(state, 0);
    }
}
