using System.Globalization;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>One of the player's places for card packs: empty, or with a box that waits, counts down or can be opened.</summary>
public sealed partial class CardPack : QelElement
{
    private const float SecondsBetweenReads = 0.5f;

    private bool _isAwaited;
    private double _lastRead;

    public int Index { get; }

    public CardPackDataModel? Pack { get; private set; }

    /// <param name="pack">What lies here now.</param>
    /// <param name="getFlag">The player hasn't seen it come yet.</param>
    public void ResetData(CardPackDataModel? pack, bool getFlag = false)
    {
        (Pack, _isAwaited) = (pack, getFlag);
        _button.SetEnable(pack is not null);
        ChangeTextColor(pack is { IsBoosted: true } ? CardPackBoostManager.BoostColor : CardPackBoostManager.ListNormalColor);
        SetBox(MasterdataManager.Get<MstCardpackRecord>(pack?.MstData?.PackId ?? 0));
        ReCalcTime();
    }

    /// <summary>Shows how the pack stands at this moment.</summary>
    public void ReCalcTime()
    {
        _lastRead = Time.RealNow;
        if (Pack is not { } pack || _isAwaited)
        {
            _animBase.Play(Empty);
            return;
        }

        _clock.IsShown = pack.IsRunning;
        var (time, _) = CardPackTime.PartsOf(pack.RestTime);
        _timeNum.Text = time.Count.ToString(CultureInfo.InvariantCulture);
        _timeUnit.Text = Message.Get(time.Unit);
        _animBase.Play(pack.State == EnumCardPackState.Unopened ? Waiting : pack.IsRunning ? Counting : Ready);
    }

    /// <summary>Lets the pack come in front of the player, who may cut it short.</summary>
    public IEnumerator GetAnimation()
    {
        _isAwaited = false;
        ReCalcTime();
        yield return new SkippableWaitForSecondsWithAnimation(1, _animBase, Arriving, 0.3f);
        yield return Wait.Seconds(0.7f);
        ReCalcTime();
    }

    protected override void OnEnabled() => ReCalcTime();

    protected override void OnUpdate()
    {
        if (Pack is { State: EnumCardPackState.Opening } && !_isAwaited && Time.RealNow - _lastRead >= SecondsBetweenReads)
            ReCalcTime();
    }

    private void SetBox(MstCardpackRecord? record)
    {
        _choiceIcon.IsShown = record is { ChoiceId: not 0 };
        _effect.IsShown = record is not { RarityId: (long)MstCardpackRarityTypeEnum.Wood };
        _treasureImage.Enabled = false;
        SpriteManager.Instance.GetItemTreasureIcon(record, isBig: false, _treasureImage.Reveal);
    }

    private void OnPush()
    {
        if (Pack is not { } pack || _isAwaited)
            return;

        if (pack.IsReady)
            CardPackListManager.Instance.OpenNow(Index, ProtocolCmdAppCardPackOpenRequest.OpenType.TIME);
        else
            CardPackListManager.Instance.ShowPackInfoDialog(pack);
    }
}
