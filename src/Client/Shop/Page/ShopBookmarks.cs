namespace Qel.Client.App;

/// <summary>The bookmarks of the shop's parts. They tell what is new there and how long it stays, and notice when an offer ends.</summary>
internal sealed class ShopBookmarks : Column
{
    private const int SecondsOfDay = 86_400;

    private static readonly Color _endsSoon = Color.Rgb(0xFFE14D);

    private readonly ShopTabButton[] _buttons;
    private DateTimeOffset _nextDay;
    private float _wait;

    public ShopBookmarks(IEnumerable<ShopTabButton> buttons) => Children = _buttons = [.. buttons];

    /// <summary>There are other offers than those on the shelves.</summary>
    public bool IsStale { get; private set; }

    /// <summary>The shelves have what there is.</summary>
    public void Init()
    {
        _nextDay = AppTimeUtil.GetNextDailyShopUpdateTime(TimeUtil.ServerTime);
        for (var i = 0; i < _buttons.Length; i++)
        {
            _buttons[i].Init(i != (int)ShopUiButtonType.CrystalGoldVip || StoreShelves.CrystalVipEnable);
            ShowNews(i, ShopDataSingleton.IsShowBatch(ShopUtil.ConvertBtn2Batch((ShopUiButtonType)i)));
        }

        ShowTimes();
        // If no new list came, the old one stays in use until the clock is looked at again.
        (IsStale, _wait) = (false, 1);
    }

    public void Mark(ShopUiButtonType category)
    {
        for (var i = 0; i < _buttons.Length; i++)
            _buttons[i].Mark(i == (int)category);
    }

    /// <summary>What the player sees is no news any more.</summary>
    public void NoteVisit(ShopUiButtonType category)
    {
        if (_buttons[(int)category].Batch.GetCount() == 0)
            return;

        ShowNews((int)category, isNew: false);
        ShopDataSingleton.UpdateLastCheckTime(category);
        ShopDataSingleton.UpdateLastCheckItemList(category);
    }

    protected override void OnUpdate()
    {
        _wait -= Time.UnscaledDelta;
        if (_wait > 0)
            return;

        _wait = 1;
        ShowTimes();
        IsStale |= _nextDay < TimeUtil.ServerTime;
    }

    private void ShowNews(int category, bool isNew) =>
        _buttons[category].Batch.ForceSetCount(CommonBatch.Type.Special, CommonBatch.Notation.Exclamation, isNew ? 1 : 0);

    private void ShowTimes()
    {
        for (var i = 0; i < _buttons.Length; i++)
            ShowTime(_buttons[i].RestTime, ShopDataSingleton.GetLimitTime((ShopUiButtonType)i));
    }

    private void ShowTime(Label label, DateTimeOffset end)
    {
        if (end == DateTimeOffset.MaxValue)
        {
            label.Text = "";
            return;
        }

        var seconds = (long)(end - TimeUtil.ServerTime).TotalSeconds;
        IsStale |= seconds < 0;
        var time = AppTimeUtil.GetTimeTextList(Math.Max(0, seconds));
        label.Text = Message.Get(MstMessageEnum.ShopRestTime, time[0], time[1]);
        label.Color = seconds >= SecondsOfDay ? Color.White : _endsSoon;
    }
}
