namespace Qel.Client.App;

/// <summary>A deck that is put together place by place: nine places, and three cards to choose from for each.</summary>
public sealed class DeckOrganization : QelElement
{
    private const int Places = 9;
    private const int Choices = 3;

    private readonly UnitFrame[] _deckList = [.. Enumerable.Range(0, Places).Select(_ => new UnitFrame())];
    private readonly UnitFrame[] _possList = [.. Enumerable.Range(0, Choices).Select(_ => new UnitFrame())];

    public DeckOrganization() => Layout = new Column
    {
        Gap = 24, Align = Align.Center,
        Children = [new Row { Gap = 16, Children = _deckList }, new Row { Gap = 16, Children = _possList }],
    };

    /// <summary>Begins with the cards that the player knows of, in their order.</summary>
    public void InitRivalDeckOrganization()
    {
        var ids = HomeDataManager.Instance.GetCardData().Keys.ToArray();
        var deck = new RivalLeagueDeckCandidate([.. ids.Chunk(Choices)
            .Take(Places)
            .Select((cards, index) => new RivalLeagueUnitCandidate(index, cards))]);
        IsShown = true;
        foreach (var (frame, id) in _deckList.Zip(ids))
            frame.SetCard(id, HomeDataManager.GetCardLevel(id), 0, 0);
        foreach (var (frame, id) in _possList.Zip(deck.CandidateList[0].CardIdList))
            frame.SetCard(id, 0, 0, 0);
    }

    /// <summary>The cards for one place.</summary>
    public sealed record RivalLeagueUnitCandidate(int Index, long[] CardIdList);

    public sealed record RivalLeagueDeckCandidate(RivalLeagueUnitCandidate[] CandidateList);
}
