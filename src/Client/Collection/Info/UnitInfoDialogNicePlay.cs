namespace Qel.Client.App;

/// <summary>The feats that a card can become famous for. Here the player claims what they bring.</summary>
public sealed class UnitInfoDialogNicePlay : QelElement
{
    /// <summary>So long the player sees his reward fly before the next goal comes.</summary>
    private const float LeastSecondsOfReward = 1.5f;

    private const float SecondsBeforeReward = 0.2f;

    private readonly Column _nicePlayRoot = new() { Gap = 8, Align = Align.Stretch };
    private readonly DialogContents _parent;
    private bool _doRecieve;

    /// <param name="parent">The window that it is a page of.</param>
    public UnitInfoDialogNicePlay(DialogContents parent) => (_parent, Layout) = (parent, _nicePlayRoot);

    /// <summary>The server counts nice plays.</summary>
    public static bool IsOpen => MissionDataSingleton.MissionListNice is { Length: > 0 };

    /// <summary>The card's level may have changed since it was looked at last.</summary>
    public void Init(MstCardRecord card)
    {
        foreach (var old in _nicePlayRoot.SceneObject.Children.ToArray())
            old.DestroyNow();
        foreach (var setting in Enum.GetValues<MstNiceplaySettingnumEnum>())
        {
            if (NicePlayGoal.Of(card, setting) is { } goal)
                _nicePlayRoot.Add(MakeRow(card, goal));
        }
    }

    private Row MakeRow(MstCardRecord card, NicePlayGoal goal)
    {
        var view = new NiceplayMissionData { Grow = 1 };
        view.Show(card, goal);
        // It goes on when the player looks at another page meanwhile.
        view.OnClickReceive += () => _parent.StartRoutine(OnClickGetRoutine(card, goal, view.IconTransform));
        return new Row
        {
            Back = goal.IsClaimable ? Art.SlipGreen : Art.Slip, Height = 124,
            Padding = new Border(16, 8), Align = Align.Center, Children = [view],
        };
    }

    /// <summary>What is over its limit becomes gold; the player may rather keep the reward for later.</summary>
    private IEnumerator OnClickGetRoutine(MstCardRecord card, NicePlayGoal goal, Transform icon)
    {
        if (_doRecieve)
            yield break;

        _doRecieve = true;
        var (isWanted, isOver) = (true, goal.IsItemLimitOver());
        if (isOver)
        {
            isWanted = false;
            yield return ItemOverLimitDialog.ItemLimitOverWarningDialog(() => isWanted = true);
        }

        if (isWanted)
            yield return GetRewardRoutine(card, goal, icon, isOver);
        _doRecieve = false;
    }

    /// <summary>Each step ends alone if it fails: the window has to be free again.</summary>
    private IEnumerator GetRewardRoutine(MstCardRecord card, NicePlayGoal goal, Transform icon, bool isOver)
    {
        _parent.HoldParent(true);
        var claim = DataManager.Instance.GetNicePlayReward(card.Id, goal.Row.SettingNum);
        yield return DataManager.Instance.StartRoutine(claim);
        var flight = claim.IsRefused ? null : _parent.StartRoutine(ShowReward(goal, icon, isOver));
        yield return _parent.StartRoutine(DataManager.Instance.GetMissionListData(enableTouchBlock: true));
        yield return flight;
        if (claim.IsRefused)
            yield return claim.TellRefusal();
        else if (ItemOverLimitDialog.IsItemConvertedtoGold(claim.Reply!.DirectionData)) // it has been answered
            yield return _parent.OpenDialogNest(ItemOverLimitDialog.GetItemAutoSaleDialogElement());
        Init(card);
        _parent.HoldParent(false);
    }

    private static IEnumerator ShowReward(NicePlayGoal goal, Transform icon, bool isOver)
    {
        ThrowReward(goal, icon, isOver);
        yield return Wait.RealSeconds(LeastSecondsOfReward);
    }

    private static void ThrowReward(NicePlayGoal goal, Transform icon, bool isOver)
    {
        if (isOver)
            HeaderManager.Instance.ThrowEffect((long)MstItemEnum.GOLD, (long)MstItemTypeEnum.ITEM, icon, SecondsBeforeReward);
        else if (goal.Reward is { } reward)
            HeaderManager.Instance.ThrowEffect(reward.ItemId, reward.ItemType, icon, SecondsBeforeReward);
    }
}
