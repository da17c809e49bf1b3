using System.Globalization;

namespace Qel.Client.App;

/// <summary>Fills places of a layout with a deck: the player's own ones, through which he can turn, or one that was handed in.</summary>
public sealed class DeckViewController
{
    private readonly List<UnitFrame> _deckUnitFrameList = [];
    private UnitFrame? _deckTower;
    private Config _conf = new();

    /// <summary>Makes the cards.</summary>
    public Func<UnitFrame> UnitFrame { get; init; } = static () => new UnitFrame();

    public Element? TowerFrameParent { get; init; }

    public required Element UnitFrameParent { get; init; }

    /// <summary>Turns through the player's decks. What it shows then is the deck that he fights with.</summary>
    public ListScroller? DeckScroller { get; init; }

    public Label? AvgCostText { get; init; }

    public Label? DrawUnitText { get; init; }

    private static HomeDataManager Decks => HomeDataManager.Instance;

    /// <summary>Makes all cards anew. Without a configuration the former one holds.</summary>
    public void Init(Config? conf = null)
    {
        _conf = conf ?? _conf;
        Clear();
        if (TowerFrameParent.IsAlive())
            _deckTower = TowerFrameParent.Add(UnitFrame());
        for (var slot = 0; slot < Decks.DeckCardNum(); slot++)
            _deckUnitFrameList.Add(UnitFrameParent.Add(UnitFrame()));
        if (_conf.Deck is { } deck)
            SetDeck(deck);
        else if (DeckScroller.IsAlive())
            DeckScroller.Init(Decks.GetDeckNum(), ChangeDeckFrameData, Decks.GetEditDeckNum());
        else
            ChangeDeckFrameData(Decks.GetEditDeckNum());
    }

    /// <summary>Shows another deck of the player's, from 0, and chooses it.</summary>
    public void ChangeDeckFrameData(int num)
    {
        if (!Decks.ChangeSelectDeck(num))
            return;

        SetDeck(Decks.GetDeckData(num));
    }

    private void SetDeck(DeckData deck)
    {
        foreach (var (frame, card) in _deckUnitFrameList.Zip(deck.Cards ?? []))
            Show(frame, card.CardId, card.Level);
        if (_deckTower.IsAlive() && deck.Tower is { } tower)
            Show(_deckTower, tower.TowerId, tower.Level);
        AvgCostText.Write(deck.GetAverageCost().ToString("0.#", CultureInfo.InvariantCulture));
        var limit = DeckCalcurator.RuleOf(_conf.LeagueId ?? UserDataSingleton.Instance.userData.LeagueId)?.DrawcardLimit
            ?? Decks.DeckCardNum();
        DrawUnitText.Write($"<color=#EA0E47FF>{deck.GetDrawUnitNum()}</color>/{limit}");
    }

    private void Show(UnitFrame frame, long id, int level)
    {
        frame.SetCard(id, level, 0, 0);
        frame.SetConfig(_conf);
    }

    private void Clear()
    {
        foreach (var frame in _deckUnitFrameList)
            frame.SceneObject.Destroy();
        if (_deckTower.IsAlive())
            _deckTower.SceneObject.Destroy();
        _deckUnitFrameList.Clear();
        _deckTower = null;
    }

    /// <summary>How a deck is shown.</summary>
    public sealed record Config
    {
        /// <summary>Whose it is.</summary>
        public long PlayerId { get; init; } = -1;

        /// <summary>The league whose rules hold for the deck; null for that of whoever plays.</summary>
        public long? LeagueId { get; init; }

        public bool Cost { get; init; } = true;

        public bool Saturation { get; init; } = true;

        /// <summary>Null for the player's own ones.</summary>
        public DeckData? Deck { get; init; }

        /// <summary>Cards tell how far they are on their way to the next level.</summary>
        public bool ExpGauge { get; init; } = true;
    }
}
