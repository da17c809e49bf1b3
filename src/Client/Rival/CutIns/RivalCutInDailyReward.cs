/*
 * Plays the daily reward as a small state machine shared by a coroutine and a tap handler. Play
 * fills the page, starts the animation and waits on _state; OnTapBlock does nothing but move
 * _state on, and the coroutine notices this in a later check. After the closing animation the
 * chest goes to CardPackOpenManager, and when its scene is over the state is Ready again.
 * Disabling the element also sets Ready, without which a later Play would give up at once.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>After the last battle of a day: how they went, and the chest that they have brought, which opens at once.</summary>
public sealed partial class RivalCutInDailyReward : QelElement
{
    private int _cardPackId;
    /// <summary>
    /// Starts as Ready, the enum's first value, so a new instance accepts Play.
    /// </summary>
    private CutInState _state;

    public enum CutInState
    {
        Ready,
        ItemGetOpening,
        ItemGetLoop,
        ItemGetClosing,
        OpenCardPack,
    }

    public IEnumerator Play(InitParam param)
    {
        _tapToNext.IsShown = false;
        if (_state != CutInState.Ready)
            yield break;

        Fill(param);
        _state = CutInState.ItemGetOpening;
        _anim.Play(In, 0);
        yield return null;
        // Two ways lead on: In runs out by itself, or a tap has already set ItemGetLoop.
        yield return Wait.Until(() => RivalUtil.IsEndAnim(_anim, In) || _state == CutInState.ItemGetLoop);

        _tapToNext.IsShown = true;
        _anim.SetTrigger("SkipToLoop");
        // Needed when In ran out by itself and the state is still ItemGetOpening. Otherwise the
        // next tap would lead only to ItemGetLoop, and closing would take a second one.
        _state = CutInState.ItemGetLoop;
        yield return Wait.Until(() => _state == CutInState.ItemGetClosing);

        _tapToNext.IsShown = false;
        _anim.SetTrigger("Out");
        yield return Wait.Until(() => RivalUtil.IsEndAnim(_anim, Out));

        _state = CutInState.OpenCardPack;
        CardPackOpenManager.Instance.SetBox(_cardPackId);
        CardPackOpenManager.Instance.Items = param.RewardItems;
        yield return CardPackOpenManager.Instance.PlayScene();
        _state = CutInState.Ready;
    }

    /// <summary>
    /// A tap counts in two states only; in the others, such as while the chest is being opened, the
    /// state stays as it is.
    /// </summary>
    public void OnTapBlock() => _state = _state switch
    {
        CutInState.ItemGetOpening => CutInState.ItemGetLoop,
        CutInState.ItemGetLoop => CutInState.ItemGetClosing,
        _ => _state,
    };

    /// <summary>Whoever hides it in the middle can show it again.</summary>
    protected override void OnDisabled() => _state = CutInState.Ready;

    /// <summary>
    /// WinStates needs an entry for each battle of the day, since it is read by the same index as
    /// the logos.
    /// </summary>
    private void Fill(InitParam param)
    {
        for (var i = 0; i < _battleResultRef.Length; i++)
        {
            _battleResultRef[i].Logo.SetColor(isToday: true, param.DayResult.WinStates[i]);
            _battleResultRef[i].Text.SetResult(param.DayResult.WinStates[i]);
        }

        var wins = param.DayResult.CountOfWin;
        _winCount.Text = wins == 0
            ? Message.Get(MstMessageEnum.RivalDailyRewardWinCountZero)
            : Message.Get(MstMessageEnum.RivalDailyRewardWinCount, wins);
        // The row must match both the arena and the exact number of wins: two wins look for
        // WinCount 2, not for the best row up to 2.
        var reward = MasterdataManager.All<MstRivalBattleRewardRecord>()
            .FirstOrDefault(row => row.Id == (long)param.Group && row.WinCount == wins);
        if (reward?.GetCardPackId() is not { } pack)
            return;

        SpriteManager.Instance.GetItemTreasureIcon(pack, isBig: true, _rewardImage.Reveal);
        (_cardPackId, _rewardName.Text) = ((int)pack.Id, pack.Name ?? "");
    }

    /// <param name="Group">The arena, which decides on the chest.</param>
    /// <param name="DayResult">How the day's battles went.</param>
    /// <param name="RewardItems">What is in the chest.</param>
    public readonly record struct InitParam(
        MstRivalGroupEnum Group, RivalBattleResultUtil.DayResult DayResult, IReadOnlyList<ItemModel> RewardItems);
}
