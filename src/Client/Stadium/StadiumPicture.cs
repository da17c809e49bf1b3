namespace Qel.Client.App;

/// <summary>A stadium's flat picture, with the deck in work standing in it, and its first card on the monitor.</summary>
internal sealed class StadiumPicture : Image
{
    /// <summary>How much of the stadium a figure's picture takes up.</summary>
    private const float FigureSize = 2.4f;

    private const float TowerSize = 3.6f;

    /// <summary>From a picture's middle to the feet, as a part of its height.</summary>
    private const float Feet = 0.44f;

    private readonly Panel _deck = new() { Stretch = 0 };
    private readonly Image _first = new() { Enabled = false };
    private long[] _standing = [];
    private bool _standsForRivals;

    public StadiumPicture()
    {
        Enabled = false;
        var (place, unit) = StadiumCamera.See(StadiumTemplates.Monitor);
        var size = StadiumTemplates.MonitorSize * unit;
        _first.Width = _first.Height = size.Y;
        Children =
        [
            new Crop
            {
                X = place.X, Y = place.Y, Width = size.X, Height = size.Y,
                Children =
                [
                    new Image(ArenaMonitor.Ground) { Stretch = 0 },
                    new Image(Art.Rays) { Width = 360, Height = 360, Color = Color.White with { A = 0.35f } },
                    _first,
                ],
            },
            _deck,
        ];
    }

    /// <summary>Lets the deck of now take its places.</summary>
    public void ShowDeck(bool isForRivals)
    {
        if (ArenaDeck.Deck is not { } deck)
            return;

        long[] cards = [deck.Tower?.TowerId ?? 0, .. (deck.Cards ?? []).Select(card => card.CardId)];
        if (_standing.SequenceEqual(cards) && _standsForRivals == isForRivals)
            return;

        (_standing, _standsForRivals) = (cards, isForRivals);
        foreach (var old in _deck.SceneObject.Children.ToArray())
            old.Destroy();
        // Who stands farther away is drawn first.
        foreach (var (card, at) in cards.Zip(ArenaDeck.PlacesOf(isForRivals)).OrderByDescending(each => each.Second.Y))
            Put(card, at);
        Load(cards.ElementAtOrDefault(1), _first);
    }

    private static void Load(long id, Image image)
    {
        if (MasterdataManager.Get<MstCardRecord>(id) is { } card)
            SpriteManager.GetCardWhole(card.ImageName ?? "", card.CardType, image.Reveal);
    }

    private void Put(long card, Vector2 at)
    {
        var (place, unit) = StadiumCamera.See(new(at.X, 0, at.Y));
        var size = unit * (MasterdataManager.Get<MstCardRecord>(card) is { CardType: MstCardTypeEnum.TOWER } ? TowerSize : FigureSize);
        _deck.Add(new Image(Art.MarkDisc)
        {
            X = place.X, Y = place.Y, Width = size * 0.6f, Height = size * 0.16f, Color = Inks.Ink with { A = 0.25f },
        });
        Load(card, _deck.Add(new Image { X = place.X, Y = place.Y + size * Feet, Width = size, Height = size, Enabled = false }));
    }
}
