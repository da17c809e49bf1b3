/*
 * Drives the mastery view from its data to its final state. Init has to come first: it stores the
 * director and gives each icon its card and reward, which Prepare then reads to choose the tracks.
 * Play runs as a coroutine that watches the director's time, starts the gauges, answers taps and
 * finally puts everything into its end position.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Shows after the points how the cards of the deck have grown in mastery, and what that has brought.</summary>
public sealed partial class ResultMastery : QelElement
{
    private const string ExplainedKey = "ResultMastery";

    private Data _data = new([], 0, IsLimit: true, IsBonus: false);
    private TimelinePlayer _playableDirector = null!; // set by Init

    /// <summary>Explains it all, the first time.</summary>
    public static Func<IEnumerator>? Lesson { get; set; }

    private bool HasResult => _resultUnitIcons.Any(icon => !icon.IsResultNone());

    public void Init(TimelinePlayer director, Data data, IReadOnlyList<ItemModel>? rewardItems)
    {
        (_playableDirector, _data) = (director, data);
        // Only rewards tagged as mastery bonus count here; a null list is treated as empty.
        var rewards = (rewardItems ?? []).Where(reward => reward.Tag == EnumAddType.MasteryBonus).ToArray();
        // Zip stops at the shorter side, so with fewer than eight cards the remaining icons are
        // never set up and stay hidden.
        foreach (var (icon, card) in _resultUnitIcons.Zip(data.Cards))
            icon.Init(card, RewardOf(card.CardId, rewards));
    }

    /// <summary>Ends when everything has been seen. A tap leads to what was earned, the next one to the end.</summary>
    public IEnumerator Play()
    {
        IsShown = true;
        Prepare();
        _playableDirector.SceneObject.SetActive(true);
        _playableDirector.Play();
        var end = _data.IsLimit ? EndOfLimit : _playableDirector.Duration;
        // A tap ends the loop only if JumpToResults had nowhere to jump. At the limit isCounted
        // starts as true, so no gauge ever runs.
        for (var isCounted = _data.IsLimit; _playableDirector.Time < end && !(Input.WasReleased && !JumpToResults());)
        {
            if (!isCounted && _playableDirector.Time is >= GaugeStart and <= GaugeEnd)
            {
                isCounted = true;
                FillGauges();
            }

            yield return null;
        }

        // However the loop ended, icons and timeline reach the same final state. Speed 0 holds it
        // there.
        SkipIcons();
        _playableDirector.Time = _playableDirector.Duration;
        _playableDirector.Evaluate();
        _playableDirector.Speed = 0;
        if (Lesson is null || Config.Prefs.GetBool(ExplainedKey))
            yield break;

        // Noted before the lesson starts, so breaking it off doesn't bring it back next time.
        Config.Prefs.SetBool(ExplainedKey, true);
        yield return Lesson();
    }

    /// <summary>Copies of the card itself, or else what any card can bring.</summary>
    private static ItemModel? RewardOf(long cardId, ItemModel[] rewards)
    {
        // Several entries for one card become one: counts of 2 and 1 give a single reward of 3.
        // Without copies the first reward that isn't a card is taken, or null.
        var copies = rewards.Where(reward => reward.ItemType == MstItemTypeEnum.CARD && reward.ItemId == cardId).ToArray();
        return copies.Length > 0
            ? new() { ItemType = MstItemTypeEnum.CARD, ItemId = (int)cardId, ItemCount = copies.Sum(reward => reward.ItemCount) }
            : rewards.FirstOrDefault(reward => reward.ItemType != MstItemTypeEnum.CARD);
    }

    private void FillGauges()
    {
        if (_resultUnitIcons.Any(icon => icon.IsGetMastery()))
        {
            foreach (var icon in _resultUnitIcons)
                icon.Play((float)(GaugeEnd - GaugeStart));
        }
        else
        {
            // With nothing gained on any card, the time for filling is skipped.
            _playableDirector.Time = GaugeEnd;
        }
    }

    private bool JumpToResults()
    {
        // Past GetStart, or with no reward to show, the tap is left to end the view.
        if (!HasResult || _playableDirector.Time >= GetStart)
            return false;

        SkipIcons();
        _playableDirector.Time = GetStart;
        return true;
    }

    private void SkipIcons()
    {
        foreach (var icon in _resultUnitIcons)
            icon.Skip();
    }
}
