using System.Globalization;
using Qel.Shared.Constants.Common;
using static Qel.Shared.Protocol.ProtocolCmdAppCardPackOpenRequest;

namespace Qel.Client.App;

/// <summary>
/// Tells about a card pack and, if it is the player's, lets him open it. Windows of their own show a pack with
/// <see cref="CardPackContents"/>.
/// </summary>
public sealed partial class CardPackDialog : DialogContents
{
    private float _timeUpdate;
    private long _bonusPack;

    public enum PackState
    {
        None,
        Unopened,

        /// <summary>It can be opened for crystals: it counts down, or has to wait for another one.</summary>
        Opening,
        CanOpen,
    }

    /// <summary>The player's own, if it is one of those.</summary>
    public CardPackDataModel? Pack { get; private set; }

    public PackState State { get; private set; }

    private static CardPackListManager Places => CardPackListManager.Instance;

    private int Price => CommonItemUtil.CalcNecessaryCrystal(TimeUtil.ServerTime, TimeUtil.ServerTime + (Pack?.RestTime ?? TimeSpan.Zero));

    /// <summary>Opens the window in any of its forms.</summary>
    public static void Open(Action<CardPackDialog> init, DialogManager.DialogTemplateType frame = default)
    {
        DialogManager.OpenModeless(new Dialog.Element(MstMessageEnum.LeagueCardPack, Make), templateType: frame);

        CardPackDialog Make()
        {
            var contents = new CardPackDialog();
            init(contents);
            return contents;
        }
    }

    /// <summary>One of the player's packs.</summary>
    public void Init(CardPackDataModel pack, CardPackMstData cardData)
    {
        Pack = pack;
        _contents.Init(cardData, pack);
        (_restTime.IsShown, _buttons.IsShown) = (true, true);
        SetBoost(pack.IsBoosted);
        InitKeys(cardData.PackId);
        ReCalcTime();
    }

    /// <summary>A pack that one can get somewhere.</summary>
    public void Init(CardPackMstData cardData) => _contents.Init(cardData);

    /// <summary>The pack for three wins.</summary>
    public void InitBonusCounter(CardPackMstData cardData, long bonusCounter)
    {
        Init(cardData);
        _bonusPack = cardData.PackId;
        var isWon = bonusCounter >= LeagueBonusCounter.BattleCounterMax;
        _nullBattleBonus.IsShown = !isWon;
        _buttons.IsShown = isWon;
        _buttonOpenBattleBonus.IsShown = isWon;
        _battleBonusCount.Text = (LeagueBonusCounter.BattleCounterMax - bonusCounter).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>What a team's trophy brings.</summary>
    public void Init(MstTrophyRecord record, CardPackMstData cardData, int totalPoint)
    {
        _contents.Init(cardData, record);
        _trophy.IsShown = true;
        _trophy.Init(record, totalPoint, Close);
    }

    protected override void OnStart()
    {
        if (_haveKey && State is (PackState.Unopened or PackState.Opening) && !Config.Prefs.GetBool(KnowsKeys))
            PlayKeyTutorial();
    }

    protected override void OnUpdate()
    {
        _timeUpdate += Time.Delta;
        if (Pack is null || _timeUpdate < 1)
            return;

        _timeUpdate = 0;
        ReCalcTime();
    }

    private void SetBoost(bool isBoost)
    {
        (_boostTimer.IsShown, _restTime.Back) = (isBoost, isBoost ? Art.DeepTag : Art.NightTag);
        var color = isBoost ? CardPackBoostManager.BoostColor : CardPackBoostManager.DialogNormalColor;
        foreach (var text in (Label[])[_remainTimeText, .. _numbers, .. _units])
            text.Font = text.Font.In(color);
    }

    /// <summary>Shows how the pack stands at this moment and what can be done with it.</summary>
    private void ReCalcTime()
    {
        if (Pack is not { } pack)
            return;

        State = pack.IsReady ? PackState.CanOpen
            : pack.IsRunning || CardPackListManager.isOpening ? PackState.Opening
            : PackState.Unopened;
        _remainTimeText.Text = Words.Of(pack.IsReady ? "もう ひらけるよ！"
            : pack.IsRunning ? "あと すこし"
            : State == PackState.Opening ? "じゅんばん まち"
            : "ひらくまで");
        _timer.Play(pack.IsRunning ? "Run" : "Wait");
        _time.IsShown = !pack.IsReady;
        SetTime(pack.RestTime);
        _crystalText.Text = Price.ToString(CultureInfo.InvariantCulture);
        (_buttonOpen.IsShown, _buttonOpenNow.IsShown, _buttonBeginOpen.IsShown) =
            (State == PackState.CanOpen, State == PackState.Opening, State == PackState.Unopened);
        _buttonOpenVip.IsShown = State != PackState.CanOpen && CanOpenVip;
    }

    private void SetTime(TimeSpan span)
    {
        var (first, second) = CardPackTime.PartsOf(span);
        Write(0, first);
        Write(1, second);

        void Write(int place, CardPackTime.PartOfTime? part) => (_numbers[place].Text, _units[place].Text) =
            part is { } time ? (time.Count.ToString(CultureInfo.InvariantCulture), Message.Get(time.Unit)) : ("", "");
    }

    private void BeginOpen()
    {
        if (_haveKey)
            StartRoutine(ChallengeBeginOpenKey());
        else
            Begin();
    }

    private void OpenNow()
    {
        if (_haveKey)
            StartRoutine(ChallengeOpenKey());
        else
            Open();
    }

    private void Open()
    {
        if (State == PackState.Opening && ShopUtil.IsSufficientResource((int)MstItemEnum.FREECRYSTAL, Price) < 0)
            ModelessManager.ShowMessage(MstMessageEnum.CrystalShortage);
        else
            Open(OpenType.CRISTAL);
    }

    private void Begin()
    {
        Places.BeginOpen(Pack!.SlotId); // only packs of the player have the button
        Close();
    }

    /// <summary>A pack that has become ready meanwhile costs nothing.</summary>
    private void Open(OpenType type)
    {
        Places.OpenNow(Pack!.SlotId, State == PackState.CanOpen ? OpenType.TIME : type); // only packs of the player have the button
        Close();
    }

    private void OpenBattleBonus()
    {
        Places.OpenNowBonusCounter(_bonusPack);
        Close();
    }
}
