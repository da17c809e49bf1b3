namespace Qel.Client.App;

/// <summary>What a cycle does, and how the battle is run anew.</summary>
public sealed partial class BattleLogicManager
{
    private const int HandSize = 5;

    private readonly float[] _mp = new float[(int)PlayerType.PType_Max];
    private readonly IReadOnlyList<CardBase.Data>[] _cards = [[], [], [], []];

    public BATTLE_RESULT BattleResult { get; private set; }

    /// <summary>Minions of the own side that have rushed into a tower.</summary>
    public int MinionRushCount { get; private set; }

    /// <summary>Enemy draws that the local player has broken.</summary>
    public int DrawBreakCount { get; private set; }

    /// <summary>The team that felled the first tower; TType_Max while neither did, or both at once.</summary>
    public TeamType FirstBreakTeam { get; set; } = TeamType.TType_Max;

    public bool IsEnd => BattleResult != BATTLE_RESULT.Result_None;

    public float GetMp(PlayerType player) => _mp[(int)player];

    /// <summary>A player's four cards and the next one.</summary>
    public IReadOnlyList<CardBase.Data> GetCards(PlayerType player) => _cards[(int)player];

    /// <summary>Runs the battle on to a cycle in one go, without views.</summary>
    public void CalcLogicCount(int totalCount)
    {
        while (TotalCounter < totalCount)
            CalcLogic();
        SetGameParam();
        SetStartTime();
    }

    /// <summary>Runs the battle anew from its start up to a cycle. The views follow with the next cycle.</summary>
    public void ReCalcLogic(int totalCount) => ReCalcLogic(totalCount, firstChanged: 0);

    /// <param name="totalCount">How far to run.</param>
    /// <param name="firstChanged">Everything before this cycle stays as it was.</param>
    private void ReCalcLogic(int totalCount, int firstChanged)
    {
        TotalCounter = _states.Restore(firstChanged);
        ServerMediator.Current.SetOrderStateWait(TotalCounter);
        _views.Forget();
        while (TotalCounter < totalCount)
        {
            CalcLogic();
            _views.NoteUsedCards();
        }

        _views.Forget();
        SetGameParam();
    }

    /// <summary>One cycle with its orders.</summary>
    private void CalcLogic()
    {
        var cycle = TotalCounter;
        _states.Note(cycle);
        BeginLog();
        CheckServerOrder();
        NativePlugin.Update(WorkPtr, IntervalTime, DebugFlag);
        LogCycle(cycle);
        TotalCounter = Work.totalCycleNo + 1;
        UpdateCounter = Work.cycleNo + 1;
        InternalStop = Work.Has(GAME_FLAG.GameFlag_Pause);
        LateTime = IntervalTime * UpdateCounter;
    }

    /// <summary>Runs the battle anew when orders have come for cycles that are over.</summary>
    private void CheckPastOrder()
    {
        var late = ServerMediator.Current.GetOrderListPast(TotalCounter);
        if (late.Count == 0)
            return;

        var newest = ServerMediator.Current.GetMaxTotalCountForOrder();
        Rewinds = (Rewinds.Count + 1, Rewinds.Cycles + TotalCounter - newest);
        // Never back in time: what the orders don't touch must not jump.
        WaitForServer(TotalCounter - newest);
        ReCalcLogic(Math.Max(TotalCounter, newest), late.Min(order => order.TotalCount));
    }

    /// <summary>Takes over what the HUD shows.</summary>
    private void SetGameParam()
    {
        for (var team = 0; team < 2; team++)
        {
            for (var slot = 0; slot < 2; slot++)
            {
                var player = 2 * team + slot;
                ref readonly var data = ref Work.team[team].players[slot];
                if ((int)data.playerType == player)
                    (_mp[player], _cards[player]) = (data.mana, HandOf(data));
            }
        }

        BattleResult = Work.result;
        ref readonly var counters = ref Work.logicBk.logicBkTeam[(int)GameManager.Instance.MyTeam];
        MinionRushCount = counters.rushNum;
        DrawBreakCount = counters.logicBkPlayer[(int)GameManager.Instance.MyPlayerType & 1].drawBreakNum;
        FirstBreakTeam = Work.logicBk.FirstBreakTeam;
    }

    private static CardBase.Data[] HandOf(in PlayerData player)
    {
        var hand = new CardBase.Data[HandSize];
        for (var i = 0; i < HandSize; i++)
        {
            ref readonly var card = ref player.decks[i].cardInfo;
            hand[i] = new((MstCardEnum)card.cardID, card.cardLv);
        }

        return hand;
    }
}
