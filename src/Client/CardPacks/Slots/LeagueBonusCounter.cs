namespace Qel.Client.App;

/// <summary>Three wins in league battles bring a card pack, some times a day. This counts them, and opens the pack.</summary>
public sealed partial class LeagueBonusCounter : QelElement
{
    /// <summary>Wins that it takes.</summary>
    public const int BattleCounterMax = 3;

    private const long GettableCountMax = 2;
    private const long UsualPack = 1;
    private const long VipPack = 2;

    private MastersThreeBonusData _data = new();
    private bool _appearFlag;
    private bool _vipFlag;
    private bool _isStale;
    private RoutineHandle? _view;
    private MstCardpackRecord? _cardpack;
    private MstCardpackRecord? _lastCardpack;

    /// <summary>Shows how far the player is.</summary>
    /// <param name="data">Nothing is known before the first login.</param>
    /// <param name="appearFlag">Lets him see the change.</param>
    /// <param name="vipFlag">His pass brings a better pack.</param>
    public void SetLeagueBonus(MastersThreeBonusData? data, bool appearFlag, bool vipFlag)
    {
        _data = data ?? new();
        _appearFlag = appearFlag;
        _vipFlag = vipFlag;
        _isStale = true;
        var pack = _data.GettableCount > 0 ? _data.CardPackId : vipFlag ? VipPack : UsualPack;
        _cardpack = MasterdataManager.Get<MstCardpackRecord>(pack) ?? _cardpack;
        SpriteManager.Instance.GetItemTreasureIcon(_cardpack, isBig: false, _cardPackIcon.Reveal);
        if (_lastCardpack is not null)
            SpriteManager.Instance.GetItemTreasureIcon(_lastCardpack, isBig: false, _cardPackIconBefore.Reveal);
        if (_view is not { IsOver: false })
            _view = StartRoutine(View());
    }

    private void ShowPackInfoDialog()
    {
        if (_data.GettableCount < 1)
            ModelessManager.ShowMessage(MstMessageEnum.LeagueBonusCounter, AppTimeUtil.GetDispReloginTime());
        else if (_data.BattleCount >= BattleCounterMax)
            Open();
        else if (ShopDataSingleton.GetCardPackData(_data.CardPackId) is { } pack)
            CardPackDialog.Open(contents => contents.InitBonusCounter(pack, _data.BattleCount));
    }

    private void Open()
    {
        _lastCardpack = _cardpack;
        CardPackListManager.Instance.OpenNowBonusCounter(_data.CardPackId);
    }

    /// <summary>What comes while a count still runs is shown after it.</summary>
    private IEnumerator View()
    {
        while (_isStale)
        {
            _isStale = false;
            yield return _viewer.ShowCount(_data.BattleCount, _data.GettableCount, GettableCountMax, _appearFlag, _vipFlag);
        }
    }
}
