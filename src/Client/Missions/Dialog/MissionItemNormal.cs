/*
 * Shows one mission in a row and takes a press on its button as far as the OnClaim event; the
 * request isn't made here. Init joins the player's MissionData with the master record and sets the
 * parts from both. The Play methods hand the status from the last Init to the animator. After a
 * claim, PlayGet stamps the row and PlayGetEffect sends its rewards flying.
 */
using System.Globalization;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>A mission: what to do, how far the player is, and what it brings.</summary>
public partial class MissionItemNormal : QelElement
{
    /// <summary>
    /// Never null, so that MissionId and Status can be read before Init.
    /// </summary>
    private MissionData _missionData = new();
    /// <summary>
    /// Null if the master data doesn't know the mission; the row then has no text, a goal of 1 and
    /// reward ids of 0.
    /// </summary>
    private MstMissionRecord? _record;

    /// <summary>Gets the mission that the player claims.</summary>
    public event Action<long>? OnClaim;

    public long MissionId => _missionData.MissionId;

    protected MissionClearStatus Status => (MissionClearStatus)_missionData.Status;

    /// <summary>A row shows one mission after the other.</summary>
    public virtual void Init(MissionData data)
    {
        _missionData = data;
        _record = MasterdataManager.Get<MstMissionRecord>(data.MissionId);
        _info.Text = _record?.Message ?? "";
        // The goal is at least 1, because ShowProgress divides by it and clamps up to it.
        ShowProgress(data.Cnt, Math.Max(1, _record?.ClearVal ?? 1));
        ShowRestTime();
        ShowIcon();
        _slip.Back = Status == MissionClearStatus.Clear ? Art.SlipGreen : Art.Slip;
        _btnCard.IsShown = _record?.ClearType == (long)MstMissionClearTypeEnum.Deck;
        // An unfinished mission keeps the button, but it can't be pressed. It goes once the
        // rewards are claimed.
        _btnGet.IsShown = Status != MissionClearStatus.Gotreward;
        _btnGet.SetEnable(Status == MissionClearStatus.Clear);
        _rewards[0].Init(_record?.RewardId1 ?? 0);
        _rewards[1].Init(_record?.RewardId2 ?? 0);
        // If the row showed a claimed mission before, the wait state of an unclaimed one hides the
        // stamp again.
        PlayWait();
    }

    /// <summary>The list opens, and what can be claimed says so.</summary>
    public void PlayInit()
    {
        if (Status == MissionClearStatus.Clear)
            StartRoutine(_animator.PlayTo(MissionClearStatus.Inprogress, Status));
        else
            PlayWait();
    }

    public void PlayWait() => _animator.PlayWait(Status);

    public void PlayIn() => _animator.PlayIn(Status);

    public void PlayMove() => _animator.PlayMove(Status);

    public void PlayOut() => _animator.PlayOut();

    /// <summary>The mission is claimed. Ends with the motion.</summary>
    public IEnumerator PlayGet()
    {
        // This isn't an iterator, so the button goes at the call itself, before the caller runs
        // the motion.
        _btnGet.IsShown = false;
        return _animator.PlayTo(Status, MissionClearStatus.Gotreward);
    }

    /// <summary>Lets the rewards fly to where they are counted.</summary>
    /// <param name="itemModels">What has come in all, of which the mission takes its share. What is missing became gold.</param>
    public void PlayGetEffect(List<ItemModel> itemModels)
    {
        // Takes from the shared counts, so all rows of a claim need the same list. Say 150 came
        // and three missions bring 100 each: the first throws the item and leaves 50, the second
        // throws item and gold and leaves -50, the third throws gold alone.
        foreach (var reward in _rewards.Where(reward => reward.IsShown))
        {
            if (reward.Record is not { } record
                || itemModels.Find(item => item.ItemId == record.ItemId && (long)item.ItemType == record.ItemType) is not { } got)
            {
                continue;
            }

            if (got.ItemCount > 0)
                HeaderManager.Instance.ThrowEffect(record.ItemId, record.ItemType, reward.Transform, 0.2f);
            got.ItemCount -= record.ItemCount;
            if (got.ItemCount < 0)
                HeaderManager.Instance.ThrowEffect((long)MstItemEnum.GOLD, (long)MstItemTypeEnum.ITEM, reward.Transform, 0.2f);
        }
    }

    /// <summary>The player can't carry all that the mission brings.</summary>
    public bool IsItemLimitOver() => _rewards.Any(reward =>
        reward.IsShown
            && reward.Record is { ItemType: (long)MstItemTypeEnum.ITEM } record
            && ItemOverLimitDialog.IsItemLimitOver((MstItemEnum)record.ItemId, record.ItemCount));

    private IEnumerator OnClickGet()
    {
        // Read before the dialog, since the row may show another mission by the time the player
        // answers.
        var mission = MissionId;
        var isWanted = !IsItemLimitOver();
        // Unless the dialog calls back, the flag stays false and nothing is claimed.
        if (!isWanted)
            yield return ItemOverLimitDialog.ItemLimitOverWarningDialog(() => isWanted = true);
        if (isWanted)
            OnClaim?.Invoke(mission);
    }

    private void OnClickCheckCard()
    {
        if (MasterdataManager.Get<MstMissionDeckConditionRecord>(_record?.ClearConditionId ?? 0) is { } deck)
        {
            var name = MasterdataLocalizer.Localize(deck.Name) ?? "";
            DialogManager.OpenModeless(new Dialog.Element(name, () => new MissionDialogCard(deck)));
        }
    }

    private void ShowProgress(int count, int goal)
    {
        // More than the goal shows as the goal: 7 of 5 reads 5 / 5 with a full gauge.
        count = Math.Clamp(count, 0, goal);
        _achievement.Text = string.Create(CultureInfo.InvariantCulture, $"{count} / {goal}");
        _achieveGauge.FillImage!.Sprite = count == goal ? Art.GaugeLeaf : Art.GaugeSky; // it is made with one
        // Without the cast, 3 of 5 would be 0 instead of 0.6.
        _achieveGauge.SetValue((float)count / goal);
    }

    private void ShowRestTime()
    {
        _firstTimeText.IsShown = _record?.Category == (int)MstMissionCategoryTypeEnum.Event;
        if (_record is not null && _firstTimeText.IsShown)
        {
            _firstTimeText.StartCountDown(
                _record.EndTime.InUtc(),
                span => Message.Get(MstMessageEnum.MissionRemainTime, [.. AppTimeUtil.GetTimeTextList(span)]));
        }
    }

    private void ShowIcon()
    {
        var icon = MasterdataManager.Get<MstMissionIconTypeRecord>(_record?.IconType ?? 0);
        _missionIcon.Reveal(SpriteManager.Instance.Mission?.Find(icon?.Path ?? ""));
        _iconDecorator.SaturateControl = Status != MissionClearStatus.Clear;
    }
}
