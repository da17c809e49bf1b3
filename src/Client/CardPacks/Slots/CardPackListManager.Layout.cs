namespace Qel.Client.App;

public sealed partial class CardPackListManager
{
    private const float MoveRoot = -700;
    private const int MoveTime = 7;

    private readonly Row _cardpackRoot = new()
    {
        Back = Art.Wood, Padding = new Border(13, 12, 13, 12), Gap = 4, Height = 136, Align = Align.Stretch,
    };
    private readonly CardPackBoostManager _cardPackBoost = new() { Anchor = Anchor.UpperRight, X = -6, Y = 34, IsOutsideLayout = true };
    private readonly Panel _cardPackRoot;

    /// <param name="keys">Stand behind the places, which balloons of the footer reach from below.</param>
    public CardPackListManager(Element keys)
    {
        _cardPackRoot = new Panel { Stretch = 0, Children = [keys, _cardPackBoost, _cardpackRoot] };
        View = new Panel { Width = 656, Height = 136, Children = [_cardPackRoot] };
    }

    /// <summary>The places as the league page shows them.</summary>
    public Panel View { get; }

    /// <summary>Off screen, until the page lets it come in.</summary>
    public void Disable() => _cardPackRoot.X = MoveRoot;

    /// <summary>The row slides in, half of its way with each frame.</summary>
    public IEnumerator Activation()
    {
        var x = MoveRoot;
        for (var count = MoveTime; count >= 1; count--)
        {
            x *= 0.5f;
            _cardPackRoot.X = x;
            yield return null;
        }

        _cardPackRoot.X = 0;
    }

    protected override void OnSingletonAwake() => Disable();

    private void Regenerate()
    {
        foreach (var old in _cardpackRoot.SceneObject.Children.ToArray())
            old.DestroyNow(); // else the row would be twice as long for a frame
        _packList.Clear();
        for (var slot = 0; slot < SlotNum; slot++)
        {
            if (slot > 0)
                _cardpackRoot.Add(MakeWall());
            _packList.Add(_cardpackRoot.Add(new CardPack(slot)));
        }
    }

    /// <summary>Of wood, as the case is.</summary>
    private static Image MakeWall() => new(Inks.Ink) { Width = 7, Children = [new Image(Inks.PaperLine) { Stretch = new Border(2, 0) }] };
}
