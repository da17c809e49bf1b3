using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>All cards that have goals: the player's own first, and of these the ones with something to claim.</summary>
public sealed class NicePlayMissionList : QelElement
{
    private readonly EndlessGrid<MissionItemNicePlay> _endlessGrid;
    private MstCardRecord[]? _cards;
    private Action? _receiveCallback;

    public NicePlayMissionList()
    {
        // A row is filled only when the cards are known.
        _endlessGrid = new EndlessGrid<MissionItemNicePlay>(MakeItem, (item, index) => item.Init(_cards![index]))
        {
            FillsWidth = true, Spacing = new(0, 8),
        };
        Layout = _endlessGrid;
    }

    /// <summary>Shows the cards as they are now. Their order stays as long as the list.</summary>
    /// <param name="receiveCallback">Called when rewards may have been claimed.</param>
    public void Init(Action? receiveCallback = null)
    {
        _receiveCallback = receiveCallback;
        _cards ??= Collect();
        _endlessGrid.SetMaxItemCount(_cards.Length);
    }

    private static MstCardRecord[] Collect()
    {
        var haveGoals = MasterdataManager.All<MstNiceplayRecord>().Select(row => row.CardId).ToHashSet();
        return
        [
            .. HomeDataManager.Instance.GetCardData().Keys
                .Where(haveGoals.Contains)
                .Select(id => MasterdataManager.Get<MstCardRecord>(id)).OfType<MstCardRecord>()
                .Where(card => CardCalcurator.CheckRelease(card) || CardCalcurator.IsOwned(card))
                .OrderByDescending(CardCalcurator.IsOwned).ThenBy(card => HasReward(card) ? 0 : card.ReleaseRank),
        ];
    }

    private static bool HasReward(MstCardRecord card) =>
        Enum.GetValues<MstNiceplaySettingnumEnum>()
            .Any(setting => MissionDataSingleton.FindNiceWhereIdAndType(card.Id, setting) is { State: NicePlayRewardState.Achievement });

    private MissionItemNicePlay MakeItem()
    {
        var item = new MissionItemNicePlay();
        item.OnCloseUnitinfo += ShowChanges;
        return item;
    }

    private void ShowChanges()
    {
        Init(_receiveCallback);
        _receiveCallback?.Invoke();
    }
}
