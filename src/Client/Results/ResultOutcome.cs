namespace Qel.Client.App;

/// <summary>A win, a loss or a draw: the sky, the word, and the player of the timeline that leads through the result.</summary>
internal sealed class ResultOutcome : Element
{
    public ResultOutcome(OutcomeLook look)
    {
        Stretch = 0;
        Word = new GreatWord(Words.Of(look.Word), look.Ink, size: 124) { Y = 262 };
        Word.IsShown = Feast.IsShown = Flash.IsShown = false;
        Children =
        [
            new FestiveSky(look.Sky, strength: look.Light),
            Feast,
        ];
        Director = SceneObject.Add(new TimelinePlayer { PlaysWhenActivated = false, EndMode = EndMode.Hold });
    }

    public TimelinePlayer Director { get; }

    /// <summary>Stands before everybody.</summary>
    public GreatWord Word { get; }

    public Confetti Feast { get; } = new();

    /// <summary>The moment in which it is decided.</summary>
    public Image Flash { get; } = new(Color.White) { Stretch = 0 };
}
