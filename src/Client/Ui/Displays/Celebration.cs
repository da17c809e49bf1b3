namespace Qel.Client.App;

/// <summary>
/// How every great moment looks: a sky in its colour, a great word, a figure that can't stand still, and confetti. What the
/// moment has brought is laid over it. It begins whenever it is shown.
/// </summary>
public sealed class Celebration : Element
{
    private readonly Panel _place;
    private readonly ClipPlayer _entrance;

    public Celebration(Color color, string word, Element figure)
    {
        (Word, Stretch) = (word, 0);
        var title = new GreatWord(word, Color.White) { Y = 278 };
        var living = new Panel
        {
            Width = 10, Height = 10, Children = [figure],
            With = [new ClipPlayer { Clips = [Motions.Invite(18, 2.4f)] }],
        };
        _place = new Panel { Y = 72, Width = 10, Height = 10, Children = [living] };
        Children = [new FestiveSky(color), new Confetti(), _place, title];
        _entrance = new ClipPlayer { Clips = [Motions.Together(title.Entrance, Motions.Grow(0.5f).Delay(0.15f).On(_place))] };
        With = [_entrance];
    }

    public string Word { get; }

    /// <summary>Where the middle of the figure is, from that of the screen.</summary>
    public Vector2 Place { set => _place.Rect.AnchoredPosition = value; }

    protected override void OnEnabled()
    {
        SnsButtonManager.Covers.AddReference(this);
        // A timeline shows it after the clips' turn. The first frame would hold all that is only coming.
        _entrance.Play();
        _entrance.Sample();
    }

    protected override void OnDisabled() => SnsButtonManager.Covers.RemoveReferenceAll(this);
}
