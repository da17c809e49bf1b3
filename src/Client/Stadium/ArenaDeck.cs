namespace Qel.Client.App;

/// <summary>
/// The cards and the tower of the deck in work, standing in the stadium:
/// in one formation for leagues, in another for rivals.
/// </summary>
internal sealed class ArenaDeck
{
    private const float CardFlightHeight = 0.9f;

    /// <summary>
    /// First the tower. The first cards stand in the middle of the front.
    /// The right side stays back: the page has its buttons there.
    /// </summary>
    private static readonly Vector2[] _leaguePlaces =
    [
        new(0, 6.6f), new(-1.9f, 4.1f), new(1.5f, 3), new(-4.3f, 3.4f), new(4.4f, 3.6f),
        new(-3.5f, 6.2f), new(2.8f, 6.8f), new(-7, 5), new(6.4f, 7.6f),
    ];

    /// <summary>Two rows that stand ready against each other.</summary>
    private static readonly Vector2[] _rivalPlaces =
    [
        new(0, 6.6f), new(-2.4f, 0.2f), new(2.4f, 0.2f), new(-3.6f, 2.4f), new(3.6f, 2.4f),
        new(-5.2f, 4.4f), new(5.2f, 4.4f), new(-6.4f, 1), new(6.4f, 1),
    ];

    private static readonly Random _chance = new();

    private readonly SceneObject[] _cardRoots;
    private readonly SceneObject[] _cardRivalRoots;
    private readonly SceneObject _towerRoot;
    private readonly SceneObject _towerRivalRoot;
    private long[] _standing = [];

    public ArenaDeck(SceneObject parent)
    {
        _cardRoots = [.. _leaguePlaces.Skip(1).Select((place, slot) => Place($"Card{slot + 1}", place))];
        _cardRivalRoots = [.. _rivalPlaces.Skip(1).Select((place, slot) => Place($"RivalCard{slot + 1}", place))];
        (_towerRoot, _towerRivalRoot) = (Place("Tower", _leaguePlaces[0]), Place("RivalTower", _rivalPlaces[0]));

        // They look at the viewer.
        SceneObject Place(string name, Vector2 place)
        {
            var root = new SceneObject(name)
            {
                Transform = { LocalPosition = new(place.X, 0, place.Y), LocalEulerAngles = new(0, 180 + place.X * 2.5f, 0) },
            };
            root.SetParent(parent);
            return root;
        }
    }

    public bool IsForRivals { get; set; }

    /// <summary>Those of the deck in work stand here already.</summary>
    public bool IsStanding =>
        _standing.SequenceEqual(IdsOf(Deck ?? DataManager.Instance.User?.Deckes?.FirstOrDefault()));

    private SceneObject[] Roots => IsForRivals ? _cardRivalRoots : _cardRoots;

    /// <summary>The one in work; null where its number isn't one of the player's.</summary>
    internal static DeckData? Deck => DataManager.Instance.User?.Deckes?.ElementAtOrDefault(
        HomeDataManager.Exists ? HomeDataManager.Instance.GetEditDeckNum() : HomeDataManager.GetEditDeckPageStatic());

    /// <summary>On the ground: the tower's place, then those of the cards.</summary>
    internal static IEnumerable<Vector2> PlacesOf(bool isForRivals) => isForRivals ? _rivalPlaces : _leaguePlaces;

    /// <summary>Exchanges all who stand here, one card after another. Without a deck nobody changes.</summary>
    public IEnumerator Load(Action done)
    {
        if (Deck is not { } deck)
            yield break;

        _standing = [];
        var slot = 0;
        foreach (var card in deck.Cards ?? [])
        {
            yield return LoadCard(slot++, card.CardId);
            Rearrange(); // the formation may have changed on his way
        }

        Clear(_towerRoot, _towerRivalRoot);
        yield return new CardHomeModelLoader().Load(deck.Tower?.TowerId ?? 0, IsForRivals ? _towerRivalRoot : _towerRoot);
        Rearrange();
        _standing = IdsOf(deck);
        done();
    }

    /// <summary>They follow into the formation of now.</summary>
    public void Rearrange()
    {
        var (from, to) = IsForRivals ? (_cardRoots, _cardRivalRoots) : (_cardRivalRoots, _cardRoots);
        foreach (var (old, next) in from.Zip(to))
            Move(old, next);
        Move(IsForRivals ? _towerRoot : _towerRivalRoot, IsForRivals ? _towerRivalRoot : _towerRoot);
    }

    public void Show(bool isShown)
    {
        foreach (var root in Roots.Append(_towerRoot).Append(_towerRivalRoot))
            root.SetActive(isShown);
    }

    /// <summary>Nobody stands in step with another.</summary>
    public void RestartAnimation()
    {
        foreach (var unit in Roots.SelectMany(root => root.GetAllBelow<UnitAnimation>()))
            Idle(unit);
    }

    /// <summary>Stands as if for a while already.</summary>
    internal static void Idle(UnitAnimation unit)
    {
        unit.SetAnimation(UnitAnimation.AnimationType.Idle);
        unit.SetAnimationTime(UnitAnimation.AnimationType.Idle, _chance.NextSingle());
    }

    private static long[] IdsOf(DeckData? deck) =>
        deck is null ? [] : [.. (deck.Cards ?? []).Select(card => card.CardId), deck.Tower?.TowerId ?? 0];

    private static void Clear(params ReadOnlySpan<SceneObject> roots)
    {
        foreach (var root in roots)
        {
            foreach (var child in root.Children.ToArray())
                child.DestroyNow();
        }
    }

    private static void Move(SceneObject from, SceneObject to)
    {
        if (from.Children is not [var models, ..])
            return;

        models.SetParent(to);
        models.Transform.LocalPosition = Vector3.Zero;
    }

    private IEnumerator LoadCard(int slot, long card)
    {
        if (slot >= _cardRoots.Length)
            yield break;

        Clear(_cardRoots[slot], _cardRivalRoots[slot]);
        yield return new CardHomeModelLoader { FlightHeight = CardFlightHeight }.Load(card, Roots[slot]);
    }
}
