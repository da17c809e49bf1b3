using Qel.Shared.Constants.BattleDef;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Three wins in the league open a pack, a few times each day.</summary>
internal sealed class ThreeWins(Season season, UserData user, PlayerState state)
{
    public const int Needed = 3;

    private const int PacksPerDay = 2;
    private const long UsualPack = 1;
    private const long PackOfPasses = 2;

    /// <summary>Value of a pass that brings the better pack.</summary>
    private const long BetterPack = 2;

    public bool IsReady => state.ThreeWins >= Needed && Left > 0;

    public long PackId => new Passes(season, user).Running.Any(pass => pass.ThreeBonusReward == BetterPack)
        ? PackOfPasses : UsualPack;

    private int Left => Math.Max(0, PacksPerDay - state.TodayOf(season).ThreeWinPacks);

    /// <summary>Wins go on counting when the pack is fetched.</summary>
    public void Count(WinState result)
    {
        if (result == WinState.Win && Left > 0)
            state.ThreeWins = Math.Min(Needed, state.ThreeWins + 1);
    }

    public void Take()
    {
        state.ThreeWins = 0;
        state.TodayOf(season).ThreeWinPacks++;
    }

    public MastersThreeBonusData Describe() =>
        new() { CardPackId = PackId, BattleCount = state.ThreeWins, GettableCount = Left, GettableCountMax = PacksPerDay };
}
