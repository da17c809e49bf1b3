namespace Qel.Client.App;

/// <summary>A map on which a league is played.</summary>
public sealed class LeagueInfoMap : QelElement
{
    private readonly CommonMapIcon _icon = new() { EnableSelect = false };

    public LeagueInfoMap() => Layout = _icon;

    public void Init(long id) => _icon.SetIcon(id, isRandom: false, selectCallback: null);
}
