/*
 * Lists up to three live battles and the player's bet tickets. SendGetCurrentBattles refreshes
 * both, whether its caller or the update button starts it; before its first reply the grid has no
 * battles. The rows read _battles when they are set up, so a new array reaches them through the
 * same field.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>The greatest battles that are being fought now.</summary>
public sealed class LeagueWatchingTabContent : LeagueHblTab
{
    private const int MostBattles = 3;

    private readonly Label _betTicketLeague = new() { Font = Fonts.Strong, Width = 90 };
    private readonly EndlessGrid _gridLive;
    private ViewBattleInfo[] _battles = [];

    public LeagueWatchingTabContent()
    {
        _gridLive = new EndlessGrid<LeagueWatchingItem>(() => new LeagueWatchingItem(), (item, index) => item.Init(_battles, index))
        {
            FillsWidth = true, Spacing = new(0, 8),
        };
        _betTicketLeague.Text = $"x{UserDataSingleton.Instance.userData.GetItemValue(MstItemEnum.BETTICKET)}";
        var update = new OvButton(Words.Of("新しくする"), ButtonLook.Sky, () => StartRoutine(SendGetCurrentBattles()))
        {
            Width = 150, Height = 50,
        };
        Layout = Arrange(
            new Row { Children = [new Image(Art.IconTicket) { Width = 40, Height = 40 }, _betTicketLeague, update] },
            _gridLive);
    }

    /// <summary>A bet whose battle has ended meanwhile is settled first, and the player may bet again.</summary>
    public IEnumerator SendGetCurrentBattles()
    {
        yield return BetNews.Tell();
        // Read again after BetNews, as settling a bet may change the count.
        _betTicketLeague.Text = $"x{UserDataSingleton.Instance.userData.GetItemValue(MstItemEnum.BETTICKET)}";
        yield return Fetch(ProtocolHome.Instance.SendGetCurrentBattles(), reply =>
        {
            if (reply.Battles is null)
                return;

            // Ranked by the sum of the league ids; a battle without ids counts 0. Replace the
            // array before MaxItemCount, as the rows take their battles from it.
            _battles = [.. reply.Battles.OfType<ViewBattleInfo>().OrderByDescending(battle => battle.LeagueIds?.Sum() ?? 0)];
            _gridLive.MaxItemCount = Math.Min(_battles.Length, MostBattles);
        });
    }
}
